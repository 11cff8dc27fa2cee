namespace Programming.Block.View;

/// <summary>How a value is shown in place of its number. Looks are shared: they never change.</summary>
public abstract class SmallLibValueLook
{
    public abstract SmallLibLookType LookType { get; }
}
