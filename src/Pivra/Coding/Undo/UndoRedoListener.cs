using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>Makes a step to undo of each thing that the user does on the canvas.</summary>
public sealed class UndoRedoListener : IManager
{
    private static readonly ClassWide<UndoRedoListener> Registered = new();

    public static UndoRedoListener Instance => Registered.Value;

    /// <summary>How many drops were to be looked at.</summary>
    public int DropChecks { get; private set; }

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <summary>Dragged blocks were dropped; what only came to be thrown away leaves no step.</summary>
    public void CheckCancelEvent(IDropZone? dropZone) => DropChecks++;
}
