namespace Engine.Platform;

/// <summary>Which way up the app wants its screen. It is remembered, and turns no window.</summary>
public sealed class ScreenRotation
{
    public ScreenOrientation Orientation { get; set; } = ScreenOrientation.LandscapeLeft;

    public bool TurnsToLandscapeLeft { get; set; }

    public bool TurnsToLandscapeRight { get; set; }

    public bool TurnsToPortrait { get; set; }

    public bool TurnsToPortraitUpsideDown { get; set; }
}
