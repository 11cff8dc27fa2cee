using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>A member of a <see cref="CGridLayout"/>. Its positions mean the middle of its upper edge: that is where its pivot belongs.</summary>
public class GridLayoutElement : UiComponent
{
    private CGridLayout? _gridLayout;

    /// <summary>How many degrees it leans at the most while it moves.</summary>
    [Authored]
    public float TiltAngle { get; set; }

    /// <summary>The column and row that it last came to rest in.</summary>
    public Vector2 CellPosition { get; private set; }

    /// <summary>Where it last came to rest, and moves from.</summary>
    public Vector2 CurrentPosition { get; private set; }

    public Vector2 TargetCellPosition { get; private set; }

    public Vector2 TargetPosition { get; set; }

    public int Index { get; private set; }

    public bool IsReordering { get; private set; }

    public void SetGridLayout(CGridLayout grid)
    {
        _gridLayout = grid;
        RectTransform.AnchorMin = RectTransform.AnchorMax = new Vector2(0, 1);
        RectTransform.SizeDelta = grid.CellSize;
    }

    public void SetCellPosition(Vector2 cell) => (CellPosition, CurrentPosition) = (cell, PositionOf(cell));

    public void SetTargetCell(Vector2 cell) => (TargetCellPosition, TargetPosition) = (cell, PositionOf(cell));

    public void SetIndex(int index) => Index = index;

    /// <summary>Moves it to its target. Cut short, as when its screen is switched off, it is there at once.</summary>
    public IEnumerator DoReposition(Curve movementCurve, Curve tiltCurve, float duration, float delay, bool immediately)
    {
        IsReordering = true;
        try
        {
            if (immediately)
                yield break;
            if (delay != 0)
                yield return Pause.Seconds(delay);

            var tilt = CurrentPosition.X > TargetPosition.X ? TiltAngle : -TiltAngle;
            for (var progress = 0f; progress < 1;)
            {
                progress += World.Clock.Delta / duration;
                RectTransform.AnchoredPosition = CurrentPosition + (TargetPosition - CurrentPosition) * movementCurve.At(progress);
                Transform.SetZRotation(tiltCurve.At(progress) * tilt);
                yield return null;
            }
        }
        finally
        {
            Transform.SetZRotation(0);
            IsReordering = false;
            OnReorderCompleted();
        }
    }

    public void OnReorderCompleted()
    {
        CellPosition = TargetCellPosition;
        RectTransform.AnchoredPosition = CurrentPosition = TargetPosition;
    }

    private Vector2 PositionOf(Vector2 cell)
    {
        var grid = _gridLayout ?? throw new InvalidOperationException($"'{Object.Name}' is in no grid yet: call SetGridLayout first.");
        return grid.GetPositionForCell(cell) + new Vector2(RectTransform.Width / 2, 0);
    }
}
