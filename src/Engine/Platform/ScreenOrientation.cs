namespace Engine.Platform;

public enum ScreenOrientation
{
    Portrait = 1,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,

    /// <summary>Whichever way the device is held, of those that are allowed.</summary>
    AutoRotation,
}
