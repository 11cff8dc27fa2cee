namespace Programming;

/// <summary>An item of a library is being chosen, on the full screen.</summary>
public sealed class BigLibLifespan : InteractionLifespan
{
    public override void BeginLifespan()
    {
    }

    public override void EndLifespan()
    {
    }
}
