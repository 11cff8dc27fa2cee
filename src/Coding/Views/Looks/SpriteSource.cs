namespace Programming.Block.View;

/// <summary>Where a sprite comes from, and so who frees it.</summary>
internal enum SpriteSource
{
    /// <summary>Something else owns it.</summary>
    Unmanaged = 0,

    /// <summary>It ships with the app: its picture is unloaded, and can be loaded again.</summary>
    Resource = 1,

    /// <summary>It was made from a file, and is destroyed.</summary>
    File = 2,
}
