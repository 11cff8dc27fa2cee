using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>Says how large its object would like to be in a layout. What is set here goes before what its content asks for.</summary>
public sealed class LayoutElement : UiComponent
{
    /// <summary>Whether layouts above it pass over its object.</summary>
    [Authored]
    public bool IsIgnored
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public float? MinWidth
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public float? MinHeight
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public float? PreferredWidth
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public float? PreferredHeight
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public float? FlexibleWidth
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public float? FlexibleHeight
    {
        get;
        set => Set(ref field, value);
    }

    public override void MarkChanged() => World.LayoutStamp++;

    internal LayoutSize? Override(LayoutSize? wish, Axis axis)
    {
        var (min, preferred, flexible) = axis == Axis.Horizontal
            ? (MinWidth, PreferredWidth, FlexibleWidth)
            : (MinHeight, PreferredHeight, FlexibleHeight);
        if ((min ?? preferred ?? flexible) == null)
            return wish;

        var known = wish.GetValueOrDefault();
        var least = min ?? known.Min;
        return new LayoutSize(least, MathF.Max(least, preferred ?? known.Preferred), flexible ?? known.Flexible);
    }
}
