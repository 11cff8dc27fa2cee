using System.Collections;
using System.Numerics;
using Modules.Common.Manager;
using Modules.Common.Ui;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Moves the canvas on while dragged blocks are held near the edge of the screen, but not over the palette.</summary>
public sealed class CameraEdgeAutoPan : Component, IManager
{
    /// <summary>At the very edge, in pixels a second.</summary>
    private const float DragSpeed = 750;

    /// <summary>The share of the screen that is border.</summary>
    private const float PercentageBorder = 0.15f;

    private SnapSystemFacade snapFacade = null!;
    private Vector2 screenSize;
    private Vector2 lastKnownDragPosition;
    private Routine? animationRoutine;
    private bool isPanning;

    public IReadOnlyList<Type> DependencyTypes { get; } =
        [typeof(SnapSystemFacade), typeof(CameraManager), typeof(StaticScreenSpaceOverlay), typeof(PaletteManager)];

    private Vector2 InnerReach => screenSize * (1 - PercentageBorder) / 2;

    public void Initialize(IManagerBundle bundle)
    {
        snapFacade = bundle.GetManager<SnapSystemFacade>();
        OnRescaled(World.Screen.Size);
        snapFacade.BlockDraggingNewPosition += OnBlockDraggingNewPosition;
        UIScaleController.OnRescaled += OnRescaled;
    }

    public void TearDown()
    {
        snapFacade.BlockDraggingNewPosition -= OnBlockDraggingNewPosition;
        UIScaleController.OnRescaled -= OnRescaled;
        StopRoutine(animationRoutine);
    }

    public void OnRescaled(Vector2 newScreenSize) => screenSize = newScreenSize;

    /// <param name="newPosition">Of the pointer, in pixels.</param>
    public void OnBlockDraggingNewPosition(Vector2 newPosition)
    {
        if (CameraManager.Instance.LockPan)
            return;

        lastKnownDragPosition = newPosition;
        if (!isPanning && IsPanAutoPanPosible())
            animationRoutine = StartRoutine(Pan());
    }

    /// <summary>Beyond the edge the canvas rests: there may lie the hub, to which a child would like to give the block.</summary>
    public bool IsPanAutoPanPosible() => snapFacade.AnyBlockCurrentlyBeingDragged
        && lastKnownDragPosition == Vector2.Clamp(lastKnownDragPosition, Vector2.Zero, screenSize)
        && lastKnownDragPosition.Y >= screenSize.Y * PaletteManager.Instance.PaletteHeightPct
        && ToBorder() != Vector2.Zero;

    private IEnumerator Pan()
    {
        isPanning = true;
        while (IsPanAutoPanPosible())
        {
            var way = ToBorder();
            CameraManager.Instance.PanBy(way / WidthOfBorder(way) * DragSpeed * World.Clock.Delta);

            // The blocks stay under the pointer.
            snapFacade.ExecuteMethodOnDraggingProcess(static process => process.RefreshPosition(null));
            yield return null;
        }

        isPanning = false;
    }

    /// <summary>From the nearest point of the inner part of the screen to the pointer; nothing when it is in there.</summary>
    private Vector2 ToBorder()
    {
        var fromCenter = lastKnownDragPosition - (screenSize / 2);
        return fromCenter - Vector2.Clamp(fromCenter, -InnerReach, InnerReach);
    }

    /// <summary>How far it is in this direction from the inner part to the edge of the screen.</summary>
    private float WidthOfBorder(Vector2 direction)
    {
        var unit = Vector2.Abs(Vector2.Normalize(direction));
        var border = (screenSize / 2) - InnerReach;
        return MathF.Min(border.X / unit.X, border.Y / unit.Y);
    }
}
