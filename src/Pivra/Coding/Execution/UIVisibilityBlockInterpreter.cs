namespace Programming;

/// <summary>Base of the blocks that show or hide one of the controls on the screen.</summary>
public abstract class UIVisibilityBlockInterpreter : IInstructionInterpreter
{
    protected abstract UIBlockType BlockType { get; }

    protected abstract bool Visible { get; }

    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        UIBlockWidgetPanel.Instance?.UpdateBlockVisibility(BlockType, Visible, updateUI: true);
        completionAction();
    }
}
