namespace Programming;

/// <summary>For developers: names the open project and the composite block that is edited.</summary>
[Needs(typeof(Label))]
public sealed class CanvasNameDisplay : Component
{
    private Label text = null!;

    protected override void OnCreated() => text = GetComponent<Label>()!;

    protected override void OnFirstUpdate() => ProjectLifespan.RegisterCanvasOnLifespanChanged(Show);

    protected override void OnDestroyed() => ProjectLifespan.UnregisterCanvasOnLifespanChanged(Show);

    private void Show(CanvasLifespan? oldCanvas, CanvasLifespan? newCanvas)
    {
        if (newCanvas is not null)
            text.Text = "Project: " + CanvasHandler.Instance.ProjectName + "\nComposite Block: " + newCanvas.EditedBlockID;
    }
}
