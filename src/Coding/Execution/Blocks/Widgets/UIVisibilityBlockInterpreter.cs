namespace Programming;

/// <summary>Base of the blocks that show or hide one of the controls on the screen.</summary>
internal abstract class UIVisibilityBlockInterpreter(UIBlockType blockType, bool visible) : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        UIBlockWidgetPanel.Instance?.UpdateBlockVisibility(blockType, visible, updateUI: true);
        completionAction();
    }
}
