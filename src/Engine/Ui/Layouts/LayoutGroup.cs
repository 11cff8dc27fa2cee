using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>
/// Places the active children of its object. Switched off, it leaves them where they are.
/// </summary>
public abstract class LayoutGroup : LayoutController, ILayoutSource
{
    private readonly List<RectTransform> members = [];

    /// <summary>Room kept free along its edges.</summary>
    [Authored]
    public Border Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the children stand when there is room left, as a share of it: (0, 1) is the upper left.</summary>
    [Authored]
    public Vector2 Alignment
    {
        get;
        set => Set(ref field, value);
    } = new(0, 1);

    /// <summary>The children that take part, in order.</summary>
    protected List<RectTransform> Members
    {
        get
        {
            members.Clear();
            foreach (var child in Transform.Children)
            {
                if (child is RectTransform member && member.Object.ActiveSelf && member.Object.GetComponent<LayoutElement>() is not { IsActiveAndEnabled: true, IsIgnored: true })
                    members.Add(member);
            }

            return members;
        }
    }

    internal override bool PlacesChildren => true;

    public abstract LayoutSize? Measure(Axis axis);

    protected float PaddingAlong(Axis axis) => axis == Axis.Horizontal ? Padding.Left + Padding.Right : Padding.Bottom + Padding.Top;

    /// <summary>The room between its paddings.</summary>
    protected float RoomAlong(Axis axis) => RectTransform.Rect.Size[(int)axis] - PaddingAlong(axis);

    /// <summary>Where content of this length begins, counted from the left or from the top.</summary>
    protected float StartOf(float length, Axis axis)
    {
        var free = RoomAlong(axis) - length;
        return axis == Axis.Horizontal ? Padding.Left + free * Alignment.X : Padding.Top + free * (1 - Alignment.Y);
    }
}
