namespace Programming;

/// <summary>Holds the editors of a value.</summary>
public abstract class AdornerContainerView : UiComponent
{
    /// <summary>Opens at the first place that fits.</summary>
    public abstract void ShowInitialAdorner(RectTransform block, IReadOnlyList<AdornerPanInformation> places);

    /// <summary>Keeps the value that was chosen last.</summary>
    public abstract void Close();
}
