using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// The scope of the canvas. Its strips follow the canvas, and it serves every run of the program: it completes again and
/// again.
/// </summary>
public sealed class RootExecutionScope : ExecutionScope
{
    private PCompositeBlockDefinition? openCompositeBlock;

    public RootExecutionScope(SnapSystemFacade snapSystemFacade, IValueAndEventScope rootValueScope, CompletionAction? completionAction)
        : base(ExecutionScopeTemplate.CreateEmpty(), null, null, rootValueScope, null, isTrigger: false, completionAction)
    {
        snapSystemFacade.BlockAddedCallback += AddBlock;
        snapSystemFacade.BlockRemovedCallback += RemoveBlock;
    }

    /// <summary>The canvas's triggers and weak strips outlive its start strips.</summary>
    public override bool InterruptWeakThreadsWhenStrongAreDone => false;

    public override bool ReadyToStop => base.ReadyToStop && !TriggersShouldBeActive;

    public override IAudioBank? ScopeAudioBank =>
        openCompositeBlock is null ? base.ScopeAudioBank : openCompositeBlock.compositeBlockAudioBank;

    /// <param name="definition">The composite block whose canvas is open; none for the program's own.</param>
    public void SetOpenCompositeBlock(PCompositeBlockDefinition? definition) => openCompositeBlock = definition;

    public void SetTemplate(ExecutionScopeTemplate template) => Strips = template;

    /// <summary>A trigger that joins while triggers are armed is armed at once.</summary>
    public void AddBlock(ISnapBlock block)
    {
        var triggerCount = Strips.ConditionTriggers.Count;
        Strips.AddBlockToScope(block);
        if (Strips.ConditionTriggers.Count > triggerCount && TriggersShouldBeActive)
            StartTriggerThreadForBlock((IInstructionBlock)block);
    }

    /// <summary>A strip that runs it goes on.</summary>
    public void RemoveBlock(ISnapBlock block) => Strips.RemoveBlockFromScope(block);

    public override void EndScopeExecution()
    {
        base.EndScopeExecution();
        ExecutionManager.Instance.FullStop();
    }

    protected override void OnComplete() => Reopen();
}
