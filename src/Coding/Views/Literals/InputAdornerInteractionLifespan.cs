namespace Programming;

/// <summary>A parameter's value is being chosen beside its block.</summary>
internal sealed class InputAdornerInteractionLifespan(LiteralInput theInput, ValueFlavour valueFlavour, BlockView blockView) : InteractionLifespan
{
    private AdornerContainerView? view;

    public object? InitialValue { get; } = theInput.GetValue();

    public override bool Interruptable => true;

    /// <summary>Whether there is something to undo.</summary>
    public bool HasValueChanged => !AreEqual(theInput.GetValue(), InitialValue);

    public override void BeginLifespan()
    {
        view = AdornerViewFactory.Instance.CreateAdornerView(theInput, valueFlavour);
        view.ShowInitialAdorner(
            blockView.RectTransform,
            [
                new AdornerPanInformation(theInput.AdornerAttachPointBottom, AdornerPosition.Bottom),
                new AdornerPanInformation(theInput.AdornerAttachPointRight, AdornerPosition.Right),
            ]);
    }

    public override void EndLifespan() => view?.Close();

    /// <summary>Writes what the open editor holds into the program, so that a save finds it.</summary>
    public void Commit()
    {
        view?.CommitAll();
        if (HasValueChanged)
            CanvasHandler.Instance.CurrentProject?.MarkChanged();
    }

    /// <summary>The editor closes, and the block does what a tap asks of it.</summary>
    public override bool TakeBlockTap(IBlock block, PointerEventData eventData)
    {
        SetInteraction(null);
        return false;
    }

    /// <summary>Numbers count by their value, whatever their width.</summary>
    private static bool AreEqual(object? one, object? other) =>
        one is not null && other is not null && Parameter.IsNumber(one) && Parameter.IsNumber(other)
            ? Parameter.AsNumberValue(one) == Parameter.AsNumberValue(other)
            : Equals(one, other);
}
