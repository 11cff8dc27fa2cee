namespace Halix;

/// <summary>Warns against looking into the sensor, for as long as a block that sets its light lies on the canvas.</summary>
public sealed class UIWarningPanel : UIPanel
{
    public const string WarningBlocksFilePath = "Pivra/WarningBlocks";

    private string[] warningBlockTypeNames = [];

    /// <summary>Forwards slides the warning in.</summary>
    [Authored]
    public UITranslateModifier ShowHideModifier { get; set; } = null!;

    protected override void DoSetup()
    {
        warningBlockTypeNames = World.Resources.Load<TextResource>(WarningBlocksFilePath)?.Text.Split(',', StringSplitOptions.TrimEntries) ?? [];
        ShowHideModifier.Reset(isReverse: false);
        ZIBHub.CanvasInteractionEventHandler.onBlocksChanged += CheckWarningBlocksOnCanvas;
    }

    protected override void OnDestroyed() => ZIBHub.CanvasInteractionEventHandler.onBlocksChanged -= CheckWarningBlocksOnCanvas;

    private void CheckWarningBlocksOnCanvas() =>
        ShowHideModifier.Go(reverse: !ZIBHub.Instance.GetSnapBlockWorld().GetAllSnapBlocks().Any(HasWarning), isImmediate: false);

    private bool HasWarning(Modules.SnapSystem.ISnapBlock block) => warningBlockTypeNames.Contains(block.Name().Split('#')[0]);
}
