using Kivo.Logger;
using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming.Blocks;

/// <summary>An instruction or trigger that was built from other blocks. When it runs, its canvas becomes a scope of its own.</summary>
internal sealed class CompositeInstructionBlock(IInstructionBlockDefinition definition) : InstructionBlock(definition)
{
    /// <summary>The local variable that holds the view of the block while its canvas runs.</summary>
    public const string VIEW_OF_CONTAINING_COMPOSITE_BLOCK_KEY = "viewOfContainingCompositeBlock";

    private static readonly ILog Logger = LogManager.GetLogger<CompositeInstructionBlock>();

    private ExecutionScopeTemplate? scopeTemplate;

    /// <summary>What the template was made of. A canvas that is saved anew gets other ones.</summary>
    private List<Positioned<PSequence>>? templateStrips;

    private ExecutionScope? scope;

    public bool IsExecuting => scope is { IsExecuting: true };

    private PCompositeBlockDefinition Record => ((ICompositeBlockDefinition)Definition).SerializableBlockDefinition;

    /// <summary>Makes the scope in which the block's canvas runs, and which ends with the thread. The caller starts it.</summary>
    /// <param name="completion">Follows when the scope is done, or at once when the block is already running.</param>
    /// <param name="allowWhileInUse">Whether it may be run while it is running.</param>
    public ExecutionScope? CreatedLinkedScope(ExecutionThread parentThread, Action completion, ISnapBlockView? blockView, bool allowWhileInUse)
    {
        ExecutionScope? newScope = null;
        newScope = DoCreateScope(parentThread, allowWhileInUse, () =>
        {
            parentThread.UnregisterInterruptionListener(InterruptScope);
            (blockView?.ContentView as ISignallingView)?.ResetSignalColor();
            completion();
        });
        if (newScope is null)
        {
            Logger.Error("Oh noes - trying to start composite while it's running");
            completion();
            return null;
        }

        parentThread.RegisterInterruptionListener(InterruptScope);
        if (blockView is not null)
            newScope.LocalVariableScope.SetValue(VIEW_OF_CONTAINING_COMPOSITE_BLOCK_KEY, blockView);
        return newScope;

        void InterruptScope() => newScope?.InterruptFromOutside();
    }

    private ExecutionScope? DoCreateScope(ExecutionThread parentThread, bool allowWhileInUse, Action completion)
    {
        if (IsExecuting && !allowWhileInUse)
        {
            Logger.Debug("Can't enter model block: already executing.");
            return null;
        }

        var parentScope = parentThread.Scope;
        scope = new ExecutionScope(
            TemplateFor(parentScope), Parameters, Inners, parentScope, parentScope.Execution, Record.blockType == BlockType.Trigger, _ =>
            {
                scope = null;
                completion();
            })
        {
            CallingThread = parentThread,
        };
        scope.SetScopeAudioBank(Record.compositeBlockAudioBank);
        return scope;
    }

    /// <summary>
    /// It is kept until the canvas changes, since triggers remember things in its blocks. Only an instruction that runs
    /// inside its own canvas doesn't keep it: every level of such a recursion has more of them.
    /// </summary>
    private ExecutionScopeTemplate TemplateFor(IValueAndEventScope parentScope)
    {
        var strips = Record.canvas.positionedSequences;
        if (scopeTemplate is not null && templateStrips == strips)
            return scopeTemplate;

        var sequences = ProjectDeserializer.InstanceForVisibleCanvas.CreateSequences(Record.canvas);
        ValueFlavourUpdater.SettleUnseen(sequences);
        var template = ExecutionScopeTemplate.Create(sequences, [], Definition.TypeName);
        if (Record.blockType == BlockType.Trigger || !RunsWithinItself(parentScope))
            (scopeTemplate, templateStrips) = (template, strips);
        return template;
    }

    private bool RunsWithinItself(IValueAndEventScope parentScope)
    {
        for (var outer = parentScope.ThreadScope as ExecutionScope; outer is not null; outer = outer.ParameterScope.ThreadScope as ExecutionScope)
        {
            if (outer.ScopeName == Definition.TypeName)
                return true;
        }

        return false;
    }
}
