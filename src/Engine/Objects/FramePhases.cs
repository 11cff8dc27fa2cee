namespace Engine.Objects;

/// <summary>Where the layers above the core take their turn in a frame.</summary>
public sealed class FramePhases
{
    /// <summary>Before anything else: platform events, pointers and keys.</summary>
    public Action? Input { get; set; }

    /// <summary>After destroying, before drawing.</summary>
    public Action? Layout { get; set; }

    public Action? Drawing { get; set; }
}
