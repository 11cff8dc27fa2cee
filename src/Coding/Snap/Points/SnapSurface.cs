namespace Modules.SnapSystem;

public enum SnapSurface
{
    /// <summary>On the outline of the block.</summary>
    Outer = 0,

    /// <summary>Inside the block, at an end of a lane that other blocks fill.</summary>
    Inner = 1,
}
