namespace Halix;

public sealed class CanvasInteractionEventHandler
{
    /// <summary>Tells the id of the composite block whose inside is now shown; none or an empty one for the main canvas.</summary>
    public Action<string?>? onCanvasChanged;
}
