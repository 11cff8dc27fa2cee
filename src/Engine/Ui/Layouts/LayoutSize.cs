namespace Engine.Ui.Layouts;

/// <summary>What something would like to have along one axis.</summary>
/// <param name="Min">It never gets less.</param>
/// <param name="Preferred">What it gets where there is room.</param>
/// <param name="Flexible">Its share of the room that is left over, weighed against those of its neighbours.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = 0)
{
    /// <summary>What an object's components ask for; null when none of them has a wish.</summary>
    public static LayoutSize? Of(RectTransform place, Axis axis)
    {
        LayoutSize? wish = null;
        LayoutElement? element = null;
        foreach (var component in place.Object.AllComponents)
        {
            if (!component.IsRunning || component.IsCondemned)
                continue;
            if (component is LayoutElement found)
                element ??= found;
            else if (component is ILayoutSource source && source.Measure(axis) is { } asked)
                wish = Largest(wish, asked);
        }

        return element == null ? wish : element.Override(wish, axis);
    }

    private static LayoutSize Largest(LayoutSize? one, LayoutSize other) => one is { } known
        ? new LayoutSize(MathF.Max(known.Min, other.Min), MathF.Max(known.Preferred, other.Preferred), MathF.Max(known.Flexible, other.Flexible))
        : other;
}
