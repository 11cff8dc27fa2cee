/*
 * Lends pooled effects to blocks while they execute or listen. Engine events lead to AttatchEffect
 * and RemoveEffect, while canvas events and the end of all unrest clear effects away or refill the
 * pool. An effect that has finished hiding reports through onHideCompleted, and
 * OnBlockHideCompleted puts it back. Because a block can take its effect with it when it is
 * destroyed, CleanPool runs before the active effects are searched.
 */
using Modules.SnapSystem;
using Programming;

namespace Halix;

/// <summary>Puts an effect on each block for as long as it runs or listens.</summary>
public sealed class BlockEffectController : Component
{
    private readonly Pool<UIBlockEffect> _effectPool = new();

    [Authored]
    public Sprite RegularSprite { get; set; } = null!;

    [Authored]
    public Sprite EndTriggerSprite { get; set; } = null!;

    /// <summary>For blocks that run. Those that listen have theirs in any case.</summary>
    [Authored]
    public bool EnableEffect { get; set; } = true;

    /// <summary>Of a <see cref="UIBlockEffect"/>.</summary>
    [Authored]
    public Template EffectTemplate { get; set; } = null!;

    [Authored]
    public int BlockEffectPoolSize { get; set; } = 8;

    public void AttatchEffect(EngineObject? block, bool triggerListen)
    {
        if (!block.IsAlive())
            return;

        // A block that already shows an effect keeps it and has it extended, so repeated starts
        // don't stack up. One in the state NotVisible doesn't count, and a new one is taken.
        if (GetEffect(block) is { State: not UIBlockEffect.EState.NotVisible } shown)
        {
            shown.Extend();
            return;
        }

        // The view may sit on the block itself or on its parent. With neither, shape is null and
        // the effect is set without a sprite.
        var view = block.GetComponent<SnapBlockView>() ?? block.Parent?.GetComponent<SnapBlockView>();
        var shape = (view?.SnapBlock as IBlock)?.Definition.Shape;
        // Loop blocks get no effect, whereas LoopForever gets the end sprite below.
        if (shape == BlockShape.Loop)
            return;

        var sprite = shape switch
        {
            BlockShape.Regular => RegularSprite,
            BlockShape.End or BlockShape.LoopForever => EndTriggerSprite,
            _ => null,
        };
        // A start block that runs gets useTriggerEffect true and triggerListen false; one that
        // listens gets the reverse. A regular block that runs gets false for both.
        _effectPool.Get()!.Set(block, sprite, useTriggerEffect: shape == BlockShape.Start && !triggerListen, triggerListen);
    }

    public void RemoveEffect(EngineObject? block, bool immediately) => GetEffect(block)?.Remove(immediately);

    /// <summary>Clears away those whose block is gone as it looks.</summary>
    public UIBlockEffect? GetEffect(EngineObject? block)
    {
        _effectPool.CleanPool();
        var active = _effectPool.GetAllActive();
        // Goes backwards, so that the indices still to come hold even if Hide takes an effect out
        // of the list at once.
        for (var i = active.Count - 1; i >= 0; i--)
        {
            if (!active[i].ExecutingBlockObject.IsAlive())
                active[i].Hide(immediately: true);
            else if (active[i].ExecutingBlockObject == block)
                return active[i];
        }

        return null;
    }

    /// <summary>Effects lie below their blocks and are destroyed with them: those are made anew.</summary>
    public void ReturnAllEffects()
    {
        _effectPool.CleanPool();
        // Only the shortfall is made: with a pool size of 8 and 5 left after cleaning, 3 are
        // added.
        _effectPool.PopulatePool(BlockEffectPoolSize - _effectPool.Size);
    }

    protected override void OnCreated()
    {
        // Comes before the check for the hub, so the pool is filled even where no events will
        // arrive.
        _effectPool.PopulatePool(BlockEffectPoolSize, CreateBlockEffect);
        if (ZIBHub.Instance is null)
            return;

        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        ZIBHub.ExecutionEngineEventHandler.onTriggerStartedOrEndedListening += OnTriggerStartedOrEndedListening;
        ZIBHub.ExecutionEngineController.onUnrestChanged += OnUnrestChanged;
        ZIBHub.CanvasInteractionEventHandler.onBlockDeleted += OnBlockDeleted;
        ZIBHub.CanvasInteractionEventHandler.onBlockConnected += OnBlockConnected;
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged += OnCanvasChanged;
    }

    protected override void OnDestroyed()
    {
        if (ZIBHub.Instance is null)
            return;

        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded -= OnExecutionStartedOrEnded;
        ZIBHub.ExecutionEngineEventHandler.onTriggerStartedOrEndedListening -= OnTriggerStartedOrEndedListening;
        ZIBHub.ExecutionEngineController.onUnrestChanged -= OnUnrestChanged;
        ZIBHub.CanvasInteractionEventHandler.onBlockDeleted -= OnBlockDeleted;
        ZIBHub.CanvasInteractionEventHandler.onBlockConnected -= OnBlockConnected;
        ZIBHub.CanvasInteractionEventHandler.onCanvasChanged -= OnCanvasChanged;
    }

    private UIBlockEffect CreateBlockEffect()
    {
        var effect = World.Instantiate(EffectTemplate, Transform).GetComponent<UIBlockEffect>()!.Inactive();
        // The only way back into the pool: without this handler a hidden effect would never be
        // returned.
        effect.onHideCompleted += OnBlockHideCompleted;
        return effect;
    }

    private void OnExecutionStartedOrEnded(ExecutionType type, string blockTypeName, bool started, EngineObject? block, object? strip)
    {
        if (type == ExecutionType.Calibration || !EnableEffect || block is null)
            return;

        if (started)
            AttatchEffect(block, triggerListen: false);
        else
            RemoveEffect(block, immediately: false);
    }

    private void OnTriggerStartedOrEndedListening(string id, bool entered, EngineObject? block)
    {
        if (entered)
            AttatchEffect(block, triggerListen: true);
        else
            RemoveEffect(block, immediately: true);
    }

    private void OnUnrestChanged(Unrest unrest)
    {
        // Once nothing is running or listening, the remaining effects go too, even if no end was
        // reported for their blocks.
        if (unrest == Unrest.None)
            RemoveWhere(static _ => true);
    }

    private void OnBlockConnected(string left, string? right, bool connected, int innerIndex)
    {
        // Compares the name of the effect's parent with both sides of the broken connection. A
        // block without a parent never matches, nor does a right side that is null.
        if (!connected)
            RemoveWhere(block => block.Parent?.Name is { } name && (name == left || name == right));
    }

    /// <summary>
    /// Put off by CallAfter instead of done inside the event, so that the deletion can go through
    /// before the pool is cleaned and refilled.
    /// </summary>
    private void OnBlockDeleted(string blockName) => this.CallAfter(0, ReturnAllEffects);

    private void OnCanvasChanged(string? blockId) => ReturnAllEffects();

    private void RemoveWhere(Predicate<EngineObject> isOver)
    {
        _effectPool.CleanPool();
        // Works on a copy, because hiding can end in OnBlockHideCompleted, which returns the
        // effect and so changes the active ones during the loop.
        foreach (var effect in _effectPool.GetAllActive().ToArray())
        {
            if (!effect.ExecutingBlockObject.IsAlive())
                effect.Hide(immediately: true);
            else if (isOver(effect.ExecutingBlockObject))
                effect.Remove(immediately: false);
        }
    }

    private void OnBlockHideCompleted(UIBlockEffect effect)
    {
        // An effect may finish hiding after this component is gone; there is then nothing to
        // return it to.
        if (!this.IsAlive())
            return;

        // An effect that is about to be destroyed along with its block must not be lent out again,
        // so the pool is cleaned instead.
        if (effect.Object.IsCondemnedInHierarchy)
        {
            _effectPool.CleanPool();
            return;
        }

        // Has to leave the block before it waits in the pool, or it would be destroyed when the
        // block is.
        effect.Transform.SetParent(Transform, keepWorldPlacement: false);
        _effectPool.Return(effect);
    }
}
