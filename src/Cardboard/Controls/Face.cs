using System.Numerics;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;

namespace Cardboard;

/// <summary>The painted top of a button, with its sign and its caption. It goes down as the <see cref="Sinking"/> beside it says.</summary>
[Needs(typeof(Sinking))]
public sealed class Face : UiComponent, ILayoutSource
{
    private const float Travel = 4;

    [Authored]
    private Label? caption;

    private Color? shownPaint;

    /// <summary>What moves; the cut below it stays.</summary>
    [Authored]
    public RectTransform Top { get; set; } = null!;

    /// <summary>The patch of paint, on which all else lies.</summary>
    [Authored]
    public Image Patch { get; set; } = null!;

    /// <summary>The paint's colour while the button can be used.</summary>
    [Authored]
    public Color Paint { get; set; }

    /// <summary>The paint's colour while its toggle is on.</summary>
    [Authored]
    public Color PaintWhenOn { get; set; } = Paints.Yellow;

    [Authored]
    public Image? Sign { get; set; }

    /// <summary>Pales it, for a button whose behaviour is no <see cref="Selectable"/>.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Made when it is first asked for; the sign then steps to the left.</summary>
    public Label Caption => caption ??= AddCaption();

    /// <summary>For a caption on a button of <see cref="Sizes.LargeButton"/>. Set it before the caption is made.</summary>
    [Authored]
    public bool IsLarge { get; set; }

    private float SignWidth => IsLarge ? 44 : 32;

    private float Margin => IsLarge ? 18 : 12;

    private float CaptionStart => Sign == null ? Margin : Margin + SignWidth + Sizes.Tight;

    public LayoutSize? Measure(Axis axis)
    {
        if (caption == null)
            return new LayoutSize(Sizes.Button, Sizes.Button);

        const float rim = 10;
        return axis == Axis.Vertical ? new LayoutSize(Sizes.Button, Sizes.Button) : new LayoutSize(Sizes.Button, rim + CaptionStart + caption.PreferredWidth + 2 * Margin);
    }

    protected override void OnEnabled() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        var control = GetComponent<Selectable>();
        var depth = GetComponent<Sinking>()!.Depth;
        var isLocked = IsLocked || control is { Interactable: false };
        var paint = isLocked ? Paints.Pale : control is Toggle { IsOn: true } ? PaintWhenOn : Paint;

        Top.AnchoredPosition = new Vector2(0, -Travel * depth);
        Patch.Color = depth < 0 ? Color.Lerp(paint, Color.White, -0.3f * depth) : Color.Lerp(paint, Color.Black, 0.14f * depth);
        if (paint == shownPaint)
            return;

        shownPaint = paint;
        ShowInk();
    }

    private void ShowInk()
    {
        var ink = Paints.Over(shownPaint ?? Paint);
        Sign?.Color = shownPaint == Paints.Pale ? Paints.Paper.WithAlpha(0.8f) : ink;
        caption?.Color = ink;
    }

    private Label AddCaption()
    {
        Sign?.AlongLeft(width: SignWidth, left: Margin, top: 4, bottom: 4);
        caption = Patch.Text("Caption", "", IsLarge ? Letters.Heading.Centered : Letters.Caption).Stretch(left: CaptionStart, right: Margin);
        ShowInk();
        return caption;
    }
}
