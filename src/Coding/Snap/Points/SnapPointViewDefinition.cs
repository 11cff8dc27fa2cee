namespace Modules.SnapSystem;

/// <summary>The place that a block's view gives to the snap point of a name.</summary>
public sealed class SnapPointViewDefinition
{
    public string Name { get; set; } = "";

    public RectTransform? AttachPoint { get; set; }

    /// <summary>The size for which the view last laid the point out.</summary>
    public SnapPointDimension Dimensions { get; set; }

    /// <summary>Binding a point also tells it its attach point.</summary>
    public SnapPoint? SnapPoint
    {
        get;
        set
        {
            field = value;
            Setup();
        }
    }

    public void Setup() => SnapPoint?.AttachPoint = AttachPoint;
}
