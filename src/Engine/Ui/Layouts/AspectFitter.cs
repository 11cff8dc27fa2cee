using System.Numerics;
using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>Keeps its own rectangle in proportion.</summary>
public sealed class AspectFitter : LayoutController
{
    [Authored]
    public AspectMode Mode
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Width by height.</summary>
    [Authored]
    public float Ratio
    {
        get;
        set => Set(ref field, value);
    } = 1;

    protected internal override void Arrange(Axis axis)
    {
        var size = RectTransform.Size;
        switch (Mode)
        {
            case AspectMode.WidthControlsHeight:
                RectTransform.Height = size.X / Ratio;
                break;
            case AspectMode.HeightControlsWidth:
                RectTransform.Width = size.Y * Ratio;
                break;
            case AspectMode.FitInParent or AspectMode.CoverParent when RectTransform.Parent is RectTransform parent:
                FillParent(parent.Size);
                break;
        }
    }

    private void FillParent(Vector2 room)
    {
        var isHeightFull = room.X / room.Y > Ratio == (Mode == AspectMode.FitInParent);
        RectTransform.AnchorMin = Vector2.Zero;
        RectTransform.AnchorMax = Vector2.One;
        RectTransform.AnchoredPosition = Vector2.Zero;
        RectTransform.Size = isHeightFull ? new Vector2(room.Y * Ratio, room.Y) : new Vector2(room.X, room.X / Ratio);
    }
}
