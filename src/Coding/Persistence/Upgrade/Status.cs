namespace Programming;

/// <summary>Whether a project's files have the present layout.</summary>
public enum Status
{
    NewestVersion = 0,
    FailedToUpgrade = 1,
    OutdatedVersion = 2,
}
