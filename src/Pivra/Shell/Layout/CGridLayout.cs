using System.Numerics;

namespace Halix;

/// <summary>A grid of fixed columns whose elements glide to their new cells, one after another, when others come or go.</summary>
public sealed class CGridLayout : UiComponent
{
    /// <summary>In a long list, all beyond so many set out together, or it would take seconds to come to rest.</summary>
    public const int MostTurns = 10;

    private List<GridLayoutElement> _gridElements = [];

    [Authored]
    public Vector2 CellSize { get; set; }

    /// <summary>The gap between cells.</summary>
    [Authored]
    public Vector2 Padding { get; set; } = new(50, 50);

    [Authored]
    public int ColumnCount { get; set; } = 3;

    /// <summary>The seconds that one element is under way.</summary>
    [Authored]
    public float ReorderDuration { get; set; } = 1;

    [Authored]
    public Curve MovementCurve { get; set; } = Easing.InOut;

    [Authored]
    public Curve TiltCurve { get; set; } = Easing.ThereAndBack;

    /// <summary>The seconds by which each element starts later than the one before.</summary>
    [Authored]
    public float ElementDelay { get; set; } = 0.05f;

    /// <summary>How many elements it found when it last looked.</summary>
    public int ActiveElements => _gridElements.Count;

    public bool IsReordering => _gridElements.Exists(static element => element.IsReordering);

    public int AmountOfReordering => _gridElements.Count(static element => element.IsReordering);

    /// <summary>Takes all active elements below it and puts them into their cells at once.</summary>
    public void Setup()
    {
        _gridElements = Object.GetComponentsInChildren<GridLayoutElement>();
        _gridElements.ForEach(element => element.SetGridLayout(this));
        AssignCells();
        CloseUp(changedIndex: 0, immediate: true);
    }

    /// <summary>To be called after elements came or went. While their number stays the same it does nothing.</summary>
    public void Reorder(bool immediate)
    {
        var found = Object.GetComponentsInChildren<GridLayoutElement>();
        if (found.Count == _gridElements.Count)
            return;

        var changedIndex = found.Zip(_gridElements).TakeWhile(pair => pair.First == pair.Second).Count();
        var added = found.Count > _gridElements.Count;
        var newcomers = found.FindAll(element => !_gridElements.Contains(element));
        newcomers.ForEach(newcomer => newcomer.SetGridLayout(this));
        _gridElements = found;
        AssignCells();
        if (added)
            MakeRoom(changedIndex, newcomers, immediate);
        else
            CloseUp(changedIndex, immediate);
    }

    /// <param name="cell">Column and row, from the upper left.</param>
    public Vector2 GetPositionForCell(Vector2 cell) => cell * (CellSize + Padding) * new Vector2(1, -1);

    private void AssignCells()
    {
        foreach (var (index, element) in _gridElements.Index())
        {
            element.SetTargetCell(new Vector2(index % ColumnCount, index / ColumnCount));
            element.SetIndex(index);
        }

        var rows = (_gridElements.Count + ColumnCount - 1) / ColumnCount;
        RectTransform.SizeDelta = new Vector2(0, (CellSize.Y + Padding.Y) * rows);
    }

    private void CloseUp(int changedIndex, bool immediate)
    {
        for (var index = changedIndex; index < _gridElements.Count; index++)
            Move(index, turn: Math.Min(index - changedIndex, MostTurns), immediate);
    }

    /// <summary>The last one goes first; new ones have no cell to come from, and are in theirs at once.</summary>
    private void MakeRoom(int changedIndex, List<GridLayoutElement> newcomers, bool immediate)
    {
        var last = _gridElements.Count - 1;
        for (var index = last; index >= changedIndex; index--)
            Move(index, turn: Math.Max(0, Math.Min(last, changedIndex + MostTurns) - index), immediate || newcomers.Contains(_gridElements[index]));
    }

    private void Move(int index, int turn, bool immediate)
    {
        var element = _gridElements[index];
        element.StartRoutine(element.DoReposition(MovementCurve, TiltCurve, ReorderDuration, ElementDelay * turn, immediate));
    }
}
