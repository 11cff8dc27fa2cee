namespace Kivo.Sync;

/// <summary>A project in the cloud.</summary>
public sealed class ProjectModel
{
    /// <summary>Seconds since 1970, in UTC.</summary>
    public double UpdatedAt { get; init; }
}
