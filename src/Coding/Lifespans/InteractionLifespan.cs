using Pivra;

namespace Programming;

/// <summary>
/// What the user is doing on the canvas that leaves no room for anything else. There is at most one at a time: before
/// starting your own, ask <see cref="CurrentInteractionIsInterruptable"/>, and end only your own.
/// </summary>
public abstract class InteractionLifespan : ILifespan
{
    private static readonly ClassWide<LifespanHolder<InteractionLifespan>> Holder = new(() => new LifespanHolder<InteractionLifespan>());

    public static InteractionLifespan? CurrentInteraction => Holder.Value.Current;

    public static bool CurrentInteractionIsInterruptable => CurrentInteraction?.Interruptable ?? true;

    public virtual bool Interruptable => false;

    /// <summary>Ends the current interaction and begins the given one, if any.</summary>
    public static void SetInteraction(InteractionLifespan? interaction) => Holder.Value.Set(interaction);

    /// <summary>Ends the current one if it is of that kind.</summary>
    public static void End<T>()
        where T : InteractionLifespan
    {
        if (CurrentInteraction is T)
            SetInteraction(null);
    }

    public static void RegisterOnLifespanChanged(LifespanHolder<InteractionLifespan>.OnLifespanChanged listener) =>
        Holder.Value.RegisterOnLifespanChanged(listener);

    public static void UnregisterOnLifespanChanged(LifespanHolder<InteractionLifespan>.OnLifespanChanged listener) =>
        Holder.Value.UnregisterOnLifespanChanged(listener);

    public abstract void BeginLifespan();

    public abstract void EndLifespan();

    /// <summary>A block was tapped while this interaction is current. An open editor closes on it, for example.</summary>
    /// <returns>Whether the tap meant this interaction alone, so that the block does nothing.</returns>
    public virtual bool TakeBlockTap(IBlock block, PointerEventData eventData) => false;

    /// <summary>The pointer went down on a block while this interaction is current, and a drag may follow.</summary>
    public virtual void TakePotentialBlockDrag(IBlock block, PointerEventData eventData)
    {
    }
}
