namespace Halix;

/// <summary>Has a block snapped behind another.</summary>
public class DragAndConnectStep : TutorialMultiBlockStep
{
    protected override void OnBlockConnected(string destination, string movedBlock, int innerIndex)
    {
        if (destination == TargetBlockId)
            Tracked.ConnectBlocks(destination, movedBlock);
    }
}
