namespace Programming;

/// <summary>What keeps a project from being at rest.</summary>
[Flags]
public enum Unrest
{
    None = 0,
    StripRunning = 1,
    TriggersActive = 2,
    HardwareNotAtRest = 4,
    UINotAtRest = 8,
}
