namespace Programming;

/// <summary>Shows the canvas of a composite block for pictures of it alone: no pointer reaches what lies on it.</summary>
public sealed class CompositePreviewCanvasView : ProgrammingCanvasView
{
    public override void SetAsChild(Transform content)
    {
        base.SetAsChild(content);
        LayerManager.SetLayer(content, LayerManager.CompositePreviewLayer);
        foreach (var graphic in content.Object.GetComponentsInChildren<Graphic>(withInactive: true))
            graphic.TakesHits = false;
    }
}
