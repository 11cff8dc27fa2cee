using Engine.Geometry;

namespace Engine.Ui.Developer;

/// <summary>What is remembered of a window from one pass to the next.</summary>
internal sealed class GuiWindow(int id)
{
    public int Id => id;

    /// <summary>In pixels from the lower left.</summary>
    public Rect Area { get; set; }

    public bool IsDragged { get; set; }

    /// <summary>How high the content of each scrolled area in it was, in their order.</summary>
    public List<float> ContentHeights { get; } = [];
}
