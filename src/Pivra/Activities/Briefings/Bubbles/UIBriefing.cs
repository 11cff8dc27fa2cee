using System.Numerics;
using static Halix.DynamicBriefing;

namespace Halix;

/// <summary>A bubble with a picture. It grows out of nothing, is large or small, and shrinks away again.</summary>
public class UIBriefing : UiComponent, PoolableObject
{
    private Vector2 from;
    private Vector2 to;
    private float normalizedProgress;

    /// <summary>It has shrunk away.</summary>
    public event Action<UIBriefing>? onHidden;

    [Authored]
    public Image ExpandedImage { get; set; } = null!;

    /// <summary>Forwards shows what the large bubble holds.</summary>
    [Authored]
    public UIImageColorModifier ExpandedModifier { get; set; } = null!;

    /// <summary>Forwards shows what the small bubble holds.</summary>
    [Authored]
    public UIImageColorModifier CollapsedModifier { get; set; } = null!;

    /// <summary>The body, which grows and shrinks.</summary>
    [Authored]
    public RectTransform PivotRectTransform { get; set; } = null!;

    [Authored]
    public Vector2 ExpandedSize { get; set; } = new(250, 200);

    [Authored]
    public Vector2 CollapsedSize { get; set; } = new(100, 75);

    /// <summary>In seconds.</summary>
    [Authored]
    public float Duration { get; set; } = 0.5f;

    [Authored]
    public Curve ExpandCurve { get; set; } = Easing.Overshoot;

    [Authored]
    public Curve CollapseCurve { get; set; } = Easing.InOut;

    /// <summary>Where the body hangs on each side, in the order of <see cref="Position"/>.</summary>
    [Authored]
    public RectTransform[] AttatchPoints { get; set; } = [];

    /// <summary>Where the arrow sits on each side, in the same order.</summary>
    [Authored]
    public RectTransform[] Areas { get; set; } = [];

    /// <summary>It points down until it is turned.</summary>
    [Authored]
    public RectTransform Arrow { get; set; } = null!;

    /// <summary>The arrow's length across a left or right side.</summary>
    [Authored]
    public float MinimumSize { get; set; } = 100;

    public DynamicBriefing? Briefing { get; private set; }

    /// <summary>False from the moment it begins to shrink away.</summary>
    public bool IsVisible { get; private set; }

    public bool IsExpanded { get; private set; }

    public bool IsAnimating { get; private set; }

    protected DynamicBriefingController Controller { get; private set; } = null!;

    /// <summary>Full size up to a zoom of 4, and 0.4 of it from 10 on.</summary>
    public static Vector2 CalculateSizeFromNormalizedValue(Vector2 size, float zoom) => size * float.Lerp(1, 0.4f, Math.Clamp((zoom - 4) / (10 - 4), 0, 1));

    public static Vector2 GetSize(Vector2 size) => CalculateSizeFromNormalizedValue(size, 1);

    public Vector2 GetRelativeSize(Vector2 size) => CalculateSizeFromNormalizedValue(size, Controller.ZoomValue);

    public void Setup(DynamicBriefingController controller) => (IsExpanded, Controller) = (false, controller);

    public virtual bool IsAvailable() => !Object.ActiveSelf;

    public virtual void Activate() => Object.SetActive(true);

    public virtual void Deactivate() => Object.SetActive(false);

    public void Show(bool expanded)
    {
        if (!IsVisible && !IsAnimating)
        {
            Activate();
            PivotRectTransform.SizeDelta = Vector2.Zero;
        }

        ExpandedModifier.Go(reverse: !expanded, isImmediate: false);
        CollapsedModifier.Go(reverse: expanded, isImmediate: false);
        Animate(IsVisible ? to : PivotRectTransform.SizeDelta, expanded ? ExpandedSize : CollapsedSize);
        (IsExpanded, IsVisible) = (expanded, true);
        if (expanded)
            Transform.SetAsLastSibling();
    }

    /// <summary>It shrinks from the size that it has got to: a short block ends before its bubble has grown.</summary>
    public void Hide()
    {
        if (!IsVisible)
            return;

        IsVisible = false;
        Animate(PivotRectTransform.SizeDelta, Vector2.Zero);
    }

    public void DoUpdate()
    {
        UpdatePosition();
        UpdateSize();
    }

    public void Reposition(Position position)
    {
        var (degrees, pivot) = position switch
        {
            Position.Left => (90, new Vector2(1, 0.5f)),
            Position.Bottom => (180, new Vector2(0.5f, 1)),
            Position.Right => (-90, new Vector2(0, 0.5f)),
            _ => (0, new Vector2(0.5f, 0)),
        };

        Arrow.SetParent(Areas[(int)position], keepWorldPlacement: false);
        if (position is Position.Left or Position.Right)
            Arrow.Across(MinimumSize);
        else
            Arrow.Spanning(fromX: 0.5f, toX: 0.5f);
        Arrow.Turned(degrees);
        PivotRectTransform.SetParent(AttatchPoints[(int)position], keepWorldPlacement: false);
        (PivotRectTransform.Pivot, PivotRectTransform.AnchoredPosition) = (pivot, Vector2.Zero);
    }

    protected void SetBriefing(DynamicBriefing briefing, int pictureIndex)
    {
        Briefing = briefing;
        ExpandedImage.Sprite = briefing.IllustrationAt(pictureIndex);
    }

    protected virtual void UpdatePosition()
    {
    }

    protected virtual void UpdateSize()
    {
        if (!IsAnimating)
            return;

        normalizedProgress = MathF.Min(normalizedProgress + World.Clock.Delta / Duration, 1);
        IsAnimating = normalizedProgress < 1;
        var curve = IsVisible && (IsExpanded || from == Vector2.Zero) ? ExpandCurve : CollapseCurve;
        PivotRectTransform.SizeDelta = IsAnimating ? from + (to - from) * curve.At(normalizedProgress) : to;
        if (IsAnimating || IsVisible)
            return;

        IsExpanded = false;
        Deactivate();
        onHidden?.Invoke(this);
    }

    private void Animate(Vector2 start, Vector2 end) => (from, to, normalizedProgress, IsAnimating) = (start, end, 0, true);
}
