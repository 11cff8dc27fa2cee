/*
 * Ties several editors to one header that has a button for the next editor and a backspace.
 * Initialize subscribes to both clicks: the first moves on to the next editor, and backspace goes
 * to the active editor if it implements IBackspaceButtonHandler. Values pass through SetValue to
 * ValueProvider, and CalculateContainerSizes turns the editors' sizes in points into units.
 */
using System.Numerics;

namespace Programming;

/// <summary>Shows one editor at a time. All of them edit the same value, and the header switches between them.</summary>
public sealed class AdornerContainerViewWithHeader : AdornerContainerView
{
    /// <summary>What the editors' own sizes allow for a base that this board doesn't have, in points.</summary>
    private static readonly Vector2 UnusedBase = new(0, 11);

    [Authored]
    public AdornerContainerHeaderView HeaderView { get; set; } = null!;

    public override void Initialize(ValueFlavour valueFlavour, bool animateToFit)
    {
        base.Initialize(valueFlavour, animateToFit);
        // A number pad copies these two to the start of its own list when it is initialised, so
        // their order fixes the indexes of its keys: 0 and 1 here, digits from 2.
        AdornerHeaderItems = [HeaderView.ChangeAdornerScreenSpaceReporter, HeaderView.BackspaceScreenSpaceReporter];
        HeaderView.OnChangeAdornerClicked += OnChangeAdornerClicked;
        HeaderView.OnBackspaceClicked += OnBackspaceClicked;
    }

    /// <summary>
    /// The active editor decides whether the raw value follows at once; the one passed in is asked
    /// while none is active.
    /// </summary>
    public override void SetValue(BaseAdorner adorner, object? value, string? textValue) =>
        ValueProvider.SetValue(value, textValue, (ActiveAdorner ?? adorner).ShouldUpdateRawValueContinuously());

    public override void ShowInitialAdorner(RectTransform? blockView, IReadOnlyList<AdornerPanInformation> panInformations)
    {
        base.ShowInitialAdorner(blockView, panInformations);
        HeaderView.Initialize(Adorners.FirstOrDefault(adorner => adorner is not NumberPadAdorner)?.AdornerIcon);
    }

    public override void ShowAdorner(int adornerIndex)
    {
        base.ShowAdorner(adornerIndex);
        // Read after the base call, so that the header suits the editor just shown.
        HeaderView.SetBackspaceVisibility(ActiveAdorner is NumberPadAdorner);
        HeaderView.Borderline.Enabled = ActiveAdorner is { ShowBorderline: true };
    }

    public void OnChangeAdornerClicked()
    {
        RestoreOriginalSize();
        // Wraps round: with two editors, index 1 leads to (1 + 1) % 2 = 0.
        ShowAdorner((ActiveAdornerIndex + 1) % Adorners.Count);
    }

    public void OnSignButtonClicked() => (ActiveAdorner as ISignButtonHandler)?.OnSignButtonClicked();

    public void OnBackspaceClicked() => (ActiveAdorner as IBackspaceButtonHandler)?.OnBackspaceButtonClicked();

    public override (Vector2 Current, IReadOnlyList<Vector2> Candidates) CalculateContainerSizes(bool onlyActiveAdornerSizes)
    {
        var measured = Adorners.Where(adorner => !onlyActiveAdornerSizes || adorner == ActiveAdorner).ToList();
        foreach (var adorner in measured)
        {
            HeaderView.Object.SetActive(adorner.UseHeader);
            if (!adorner.UseHeader)
                AdornerArea.Stretch();
        }

        return (ActiveAdorner is { } active ? SizeFor(active) : Vector2.Zero, measured.ConvertAll(SizeFor));
    }

    protected override void AdjustLayout()
    {
    }

    protected override void AdjustAdorner(BaseAdorner adorner)
    {
        adorner.Stretch().Inactive();
        HeaderView.SetVisibility(Adorners.Count > 1);
    }

    /// <summary>
    /// The number pad's 109.5 by 191 points become 109.5 by 180 before scaling. Editors of other
    /// types keep their height and get the border added.
    /// </summary>
    private Vector2 SizeFor(BaseAdorner adorner) => adorner is SliderAdorner or NumberPadAdorner or SmallLibAdorner or RotationDialAdorner
        ? (adorner.AdornerPreferredNonRetinaSize - UnusedBase) * BaseAdorner.UnitsPerPoint
        : (adorner.AdornerPreferredNonRetinaSize * BaseAdorner.UnitsPerPoint) + BorderSize;
}
