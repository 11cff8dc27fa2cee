using System.Collections;
using System.Numerics;

namespace Programming;

/// <summary>The board that pops up with editors on it, one below the other. It is used once: closing destroys it.</summary>
public class AdornerContainerView : UiComponent, IAdornerPlaceable
{
    private const float Point = BaseAdorner.UnitsPerPoint;
    private const float LoneAdornerInset = 5 * Point;

    private readonly List<AdornerValueProvider> valueProviders = [];
    private readonly List<BaseAdorner> adorners = [];
    private SizeContainer originalSizes;
    private Vector3 originalScale;
    private bool previousStrategySet;

    [Authored]
    public RectTransform AdornerArea { get; set; } = null!;

    /// <summary>Holds all that is seen, and may be scaled on its way in.</summary>
    [Authored]
    public Transform Body { get; set; } = null!;

    [Authored]
    public RectTransform VisibleAreaTransform { get; set; } = null!;

    [Authored]
    public RectTransform TopTriangleTransform { get; set; } = null!;

    [Authored]
    public RectTransform LeftTriangleTransform { get; set; } = null!;

    /// <summary>Stands between stacked editors.</summary>
    [Authored]
    public Template SeparatorTemplate { get; set; } = null!;

    public ValueFlavour ValueFlavour { get; private set; } = ValueFlavour.Plain;

    /// <summary>Of the first editor.</summary>
    public AdornerValueProvider ValueProvider => valueProviders[0];

    public object? DefaultValue => ValueProvider.DefaultValue;

    public IReadOnlyList<BaseAdorner> Adorners => adorners;

    /// <summary>None while all are shown together.</summary>
    public BaseAdorner? ActiveAdorner => ActiveAdornerIndex < 0 ? null : adorners[ActiveAdornerIndex];

    public IReadOnlyList<AdornerItemView> AdornerHeaderItems { get; protected set; } = [];

    public RectTransform? BlockView { get; private set; }

    public bool AnimateToFit { get; private set; }

    public IReadOnlyList<AdornerPanInformation> AdornerPanInformations { get; private set; } = [];

    public RectTransform ContainerRectTransform => RectTransform;

    public Canvas AdornerCanvas => field ??= Object.GetComponentInParent<Canvas>()!;

    protected int ActiveAdornerIndex { get; private set; } = -1;

    /// <summary>By how much it is larger than the editors' area.</summary>
    protected Vector2 BorderSize { get; private set; }

    /// <param name="animateToFit">Whether the canvas of blocks moves along when it needs room.</param>
    public virtual void Initialize(ValueFlavour valueFlavour, bool animateToFit)
    {
        (ValueFlavour, AnimateToFit) = (valueFlavour, animateToFit);
        BorderSize = RectTransform.Size - AdornerArea.Size;
        AdjustLayout();
        originalSizes = new SizeContainer(RectTransform.SizeDelta, VisibleAreaTransform.SizeDelta, VisibleAreaTransform.AnchoredPosition);
        originalScale = Transform.LocalScale;
    }

    /// <summary>Each value belongs to the editor of the same index.</summary>
    public void AddValueProvider(
        Action<object?>? onUpdatedValueCallback,
        Action<string, bool>? onUpdatedTemporaryValueCallback,
        object? initialValue,
        object? defaultValue,
        float minValue,
        float maxValue) =>
        valueProviders.Add(new AdornerValueProvider(onUpdatedValueCallback, onUpdatedTemporaryValueCallback, initialValue, defaultValue, minValue, maxValue));

    public void AddAdorner(BaseAdorner adorner)
    {
        adorners.Add(adorner);
        adorner.Transform.SetParent(AdornerArea, keepWorldPlacement: false);
        AdjustAdorner(adorner);
    }

    public virtual void SetValue(BaseAdorner adorner, object? value, string? textValue) =>
        valueProviders[adorners.IndexOf(adorner)].SetValue(value, textValue, adorner.ShouldUpdateRawValueContinuously());

    /// <summary>Shows the number pad to those who have last chosen it, and otherwise the first editor.</summary>
    public virtual void ShowInitialAdorner(RectTransform? blockView, IReadOnlyList<AdornerPanInformation> panInformations)
    {
        (BlockView, AdornerPanInformations) = (blockView, panInformations);
        var index = PlayerOptions.UseNumpad ? Math.Max(0, adorners.FindIndex(adorner => adorner is NumberPadAdorner)) : 0;
        ShowAdorner(index < adorners.Count ? index : -1);
    }

    public virtual void ShowAdorner(int adornerIndex)
    {
        ActiveAdorner?.SetVisibility(false);
        ActiveAdornerIndex = adornerIndex;
        Body.Object.SetActive(ActiveAdorner is not null);
        if (ActiveAdorner is not { } adorner)
            return;

        adorner.SetVisibility(true);
        adorner.OnAdornerBecomingVisible(ValueProvider.Value);
        Place();
    }

    public void ShowAllAdorners(RectTransform? blockView, IReadOnlyList<AdornerPanInformation> panInformations)
    {
        (BlockView, AdornerPanInformations) = (blockView, panInformations);
        foreach (var (adorner, provider) in adorners.Zip(valueProviders))
        {
            adorner.SetVisibility(true);
            adorner.OnAdornerBecomingVisible(provider.Value);
        }

        Place();
    }

    public void ResizeContainer(Vector2 newSize)
    {
        RectTransform.SizeDelta = newSize;
        World.Layout.Rebuild(RectTransform);
    }

    public void RestoreOriginalSize() => (RectTransform.SizeDelta, VisibleAreaTransform.SizeDelta, VisibleAreaTransform.AnchoredPosition) = originalSizes;

    public virtual (Vector2 Current, IReadOnlyList<Vector2> Candidates) CalculateContainerSizes(bool onlyActiveAdornerSizes)
    {
        AdornerArea.Stretch(top: adorners.Count == 1 ? LoneAdornerInset : 0);
        var size = Vector2.Zero;
        foreach (var adorner in adorners)
        {
            size.X = MathF.Max(size.X, adorner.AdornerPreferredNonRetinaSize.X);
            size.Y += (adorner == adorners[0] ? adorner.AdornerPreferredNonRetinaSize : adorner.AdornerPreferredNonRetinaSizeWithoutBase).Y;
        }

        return (size * Point, [size * Point]);
    }

    public void CommitAll()
    {
        foreach (var provider in valueProviders)
            provider.Close();
    }

    /// <summary>Commits every value. From then on it answers no key, although it is there until the end of the frame.</summary>
    public void Close()
    {
        CommitAll();
        Object.SetActive(false);
        World.Destroy(Object);
    }

    protected virtual void AdjustLayout() =>
        AdornerArea.Column(spacing: 3 * Point, Border.Of(sides: Point, top: 5 * Point));

    protected virtual void AdjustAdorner(BaseAdorner adorner)
    {
        adorner.SetVisibility(true);
        adorner.Sized(height: adorner.AdornerPreferredNonRetinaSizeWithoutBase.Y * Point);
        if (adorners.Count > 1)
            World.Instantiate(SeparatorTemplate, AdornerArea);
        adorner.Transform.SetAsLastSibling();
    }

    protected override void OnScreenChanged()
    {
        if (previousStrategySet)
            StartRoutine(PlaceAgain());
    }

    /// <summary>Waits for the camera, which follows the screen too.</summary>
    private IEnumerator PlaceAgain()
    {
        yield return null;
        RestoreOriginalSize();
        Transform.LocalScale = originalScale;
        Place();
    }

    private void Place()
    {
        // A view that glides on would carry the block away from under the tip.
        if (BlockView is not null)
            CameraManager.Instance.StopAnimation();

        AtFullSize(() => AdornerPlacementHelper.FindAndSetAdornerStrategy(this, SendAdornerInfos, previousStrategySet));
        previousStrategySet = true;
    }

    private void SendAdornerInfos()
    {
        if (this.IsAlive())
            AtFullSize(() => adorners.ForEach(adorner => adorner.SendAdornerInfo()));
    }

    /// <summary>Places are measured as they will be when the board has come to rest.</summary>
    private void AtFullSize(Action measure)
    {
        var scale = Body.LocalScale;
        Body.LocalScale = Vector3.One;
        measure();
        Body.LocalScale = scale;
    }

    private readonly record struct SizeContainer(Vector2 ContainerSize, Vector2 VisibleAreaSize, Vector2 VisibleAreaPosition);
}
