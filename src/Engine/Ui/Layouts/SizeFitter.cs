/*
 * Sets the size of its own rectangle one axis at a time: Arrange asks LayoutSize for that
 * rectangle's wish and writes its minimum or preferred part, while an axis with mode None stays as
 * it is.
 */
using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>Makes its own rectangle as large as its content asks for.</summary>
public sealed class SizeFitter : LayoutController
{
    [Authored]
    public FitMode Width
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public FitMode Height
    {
        get;
        set => Set(ref field, value);
    }

    protected internal override void Arrange(Axis axis)
    {
        var mode = axis == Axis.Horizontal ? Width : Height;
        if (mode == FitMode.None)
            return;

        var wish = LayoutSize.Of(RectTransform, axis).GetValueOrDefault();
        // The whole size is read and written back, so the other axis keeps its value.
        var size = RectTransform.Size;
        size[(int)axis] = mode == FitMode.Min ? wish.Min : wish.Preferred;
        RectTransform.Size = size;
    }
}
