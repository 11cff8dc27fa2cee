using System.Numerics;
using Engine.Objects;

namespace Engine.Ui.Layouts;

/// <summary>Children of equal size in rows from the upper left, as many in a row as there is room for.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored]
    public Vector2 CellSize
    {
        get;
        set => Set(ref field, value);
    } = new(100);

    [Authored]
    public Vector2 Spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>A fixed number of columns; 0 lets the width decide.</summary>
    [Authored]
    public int Columns
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>A fixed number of rows, where the columns aren't fixed; 0 lets the width decide.</summary>
    [Authored]
    public int Rows
    {
        get;
        set => Set(ref field, value);
    }

    public override LayoutSize? Measure(Axis axis)
    {
        var count = Members.Count;
        if (axis == Axis.Vertical)
        {
            var height = LengthOf(RowsFor(count), axis);
            return new LayoutSize(height, height);
        }

        var fixedColumns = FixedColumnsFor(count);
        var (least, liked) = fixedColumns > 0 ? (fixedColumns, fixedColumns) : (Math.Min(1, count), (int)MathF.Ceiling(MathF.Sqrt(count)));
        return new LayoutSize(LengthOf(least, axis), LengthOf(liked, axis));
    }

    protected internal override void Arrange(Axis axis)
    {
        var members = Members;
        var columns = ColumnsFor(members.Count);
        var used = axis == Axis.Horizontal ? Math.Min(columns, members.Count) : RowsFor(members.Count);
        var start = StartOf(LengthOf(used, axis) - PaddingAlong(axis), axis);
        var (size, step) = (CellSize[(int)axis], CellSize[(int)axis] + Spacing[(int)axis]);
        for (var i = 0; i < members.Count; i++)
            members[i].PlaceInParent(axis, start + step * (axis == Axis.Horizontal ? i % columns : i / columns), size);
    }

    private int FixedColumnsFor(int count) => Columns > 0 ? Columns : Rows > 0 ? (count + Rows - 1) / Rows : 0;

    private int ColumnsFor(int count)
    {
        const float roundingError = 0.001f;
        var fitting = (RoomAlong(Axis.Horizontal) + Spacing.X + roundingError) / (CellSize.X + Spacing.X);
        return Math.Max(1, FixedColumnsFor(count) is > 0 and var columns ? columns : (int)fitting);
    }

    private int RowsFor(int count) => (count + ColumnsFor(count) - 1) / ColumnsFor(count);

    private float LengthOf(int cells, Axis axis) =>
        PaddingAlong(axis) + cells * CellSize[(int)axis] + Math.Max(0, cells - 1) * Spacing[(int)axis];
}
