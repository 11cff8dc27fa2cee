namespace Halix;

/// <summary>Has a block snapped into the first lane of another. It stays in a strip of its own.</summary>
public sealed class DragAndInsertStep : TutorialMultiBlockStep
{
    private bool _inserted;

    protected override int SnapPoint => 0;

    protected override void OnBlockConnected(string destination, string movedBlock, int innerIndex) => _inserted |= destination == TargetBlockId && innerIndex == SnapPoint;

    protected override bool IsCompleted() => _inserted;
}
