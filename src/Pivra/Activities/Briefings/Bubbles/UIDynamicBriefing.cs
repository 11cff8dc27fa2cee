using System.Numerics;

namespace Halix;

/// <summary>A bubble that follows a block. Its own rectangle lies on that block.</summary>
public sealed class UIDynamicBriefing : UIBriefing
{
    public event Action<UIDynamicBriefing>? onClicked;

    [Authored]
    public Button Button { get; set; } = null!;

    public string InstructionId { get; private set; } = "";

    public EngineObject? ExecutingBlock { get; private set; }

    /// <inheritdoc cref="DynamicBriefing.IllustrationAt" path="/param"/>
    public void Set(string instructionId, EngineObject block, DynamicBriefing briefing, int index)
    {
        (InstructionId, ExecutingBlock) = (instructionId, block);
        SetBriefing(briefing, index);
        Reposition(briefing.DefaultPosition);
    }

    public bool Equals(string instructionId, EngineObject? block) => InstructionId == instructionId && ExecutingBlock == block;

    /// <summary>Events hand over a block's root, which has its name, or the view below that.</summary>
    public bool IsAt(string blockName) => ExecutingBlock.IsAlive() && (ExecutingBlock.Name == blockName || ExecutingBlock.Parent?.Name == blockName);

    protected override void OnCreated() => Button.Clicked += () =>
    {
        if (!IsAnimating)
            onClicked?.Invoke(this);
    };

    protected override void UpdatePosition()
    {
        if (!ExecutingBlock.IsAlive() || ExecutingBlock.Transform is not RectTransform block || Controller.ProgrammingCamera is not { } camera)
            return;

        var middle = block.PointToWorld(new Vector3(block.Rect.Center, 0));
        RectTransform.AnchoredPosition = camera.WorldToViewport(middle).AsVector2() * Controller.RectTransformComponent.Size;
        RectTransform.SizeDelta = GetRelativeSize(block.Size);
    }
}
