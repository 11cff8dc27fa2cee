namespace Programming;

/// <summary>Decides which volume a sound follows.</summary>
public enum AudioPlaybackCategory
{
    Interaction = 0,
    Block = 1,
    Preview = 2,
}
