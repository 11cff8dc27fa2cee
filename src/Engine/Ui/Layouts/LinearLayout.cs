using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>Puts children in a row or a column, each as large as it would like to be as far as there is room.</summary>
public abstract class LinearLayout(Axis direction) : LayoutGroup
{
    private readonly List<LayoutSize> wishes = [];

    [Authored]
    public float Spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether children take all the width there is, even if they don't ask for it.</summary>
    [Authored]
    public bool ExpandsWidth
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether children take all the height there is, even if they don't ask for it.</summary>
    [Authored]
    public bool ExpandsHeight
    {
        get;
        set => Set(ref field, value);
    }

    public override LayoutSize? Measure(Axis axis)
    {
        var isAlong = axis == direction;
        var (min, preferred, flexible) = (0f, 0f, 0f);
        var members = Members;
        foreach (var member in members)
        {
            var wish = WishOf(member, axis);
            min = isAlong ? min + wish.Min : MathF.Max(min, wish.Min);
            preferred = isAlong ? preferred + wish.Preferred : MathF.Max(preferred, wish.Preferred);
            flexible = isAlong ? flexible + wish.Flexible : MathF.Max(flexible, wish.Flexible);
        }

        var around = PaddingAlong(axis) + (isAlong ? Spacing * Math.Max(0, members.Count - 1) : 0);
        return new LayoutSize(min + around, preferred + around, flexible);
    }

    protected internal override void Arrange(Axis axis)
    {
        if (axis == direction)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    private void ArrangeAcross(Axis axis)
    {
        var room = RoomAlong(axis);
        foreach (var member in Members)
        {
            var wish = WishOf(member, axis);
            var size = MathF.Max(wish.Min, wish.Flexible > 0 ? room : MathF.Min(wish.Preferred, room));
            member.PlaceInParent(axis, StartOf(size, axis), size);
        }
    }

    private void ArrangeAlong(Axis axis)
    {
        var members = Members;
        var total = default(LayoutSize);
        wishes.Clear();
        foreach (var member in members)
        {
            var wish = WishOf(member, axis);
            wishes.Add(wish);
            total = new LayoutSize(total.Min + wish.Min, total.Preferred + wish.Preferred, total.Flexible + wish.Flexible);
        }

        var gaps = Spacing * Math.Max(0, members.Count - 1);
        var room = RoomAlong(axis) - gaps;
        var spare = MathF.Max(0, room - total.Preferred);
        var squeeze = total.Preferred > total.Min ? Math.Clamp((room - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;

        var position = StartOf(gaps + (total.Flexible > 0 ? MathF.Max(room, total.Preferred) : MathF.Min(total.Preferred, MathF.Max(room, total.Min))), axis);
        for (var i = 0; i < members.Count; i++)
        {
            var wish = wishes[i];
            var size = float.Lerp(wish.Min, wish.Preferred, squeeze);
            if (total.Flexible > 0)
                size += spare * wish.Flexible / total.Flexible;
            members[i].PlaceInParent(axis, position, size);
            position += size + Spacing;
        }
    }

    /// <summary>A child without a wish keeps its size, unless it has to fill what is left.</summary>
    private LayoutSize WishOf(RectTransform member, Axis axis)
    {
        var expands = axis == Axis.Horizontal ? ExpandsWidth : ExpandsHeight;
        var own = expands ? 0 : member.Rect.Size[(int)axis];
        var wish = LayoutSize.Of(member, axis) ?? new LayoutSize(own, own);
        return expands ? wish with { Flexible = MathF.Max(1, wish.Flexible) } : wish;
    }
}
