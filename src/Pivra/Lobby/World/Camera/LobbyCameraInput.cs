using System.Numerics;

namespace Halix;

/// <summary>Makes pans, flings and taps of what the first finger or the mouse does on the lobby.</summary>
public sealed class LobbyCameraInput : Component
{
    public Action? onUserInputBegan;
    public Action? onUserInputEnded;

    private const float TapReach = 30;

    private readonly List<Hit> hits = [];
    private Camera _camera = null!;
    private Vector2 _startTouchPos;
    private Vector2 _lastTouchPos;

    /// <summary>Of the fling: a step of the drag that began it.</summary>
    private float _velocity;
    private bool _hasEndedMovement = true;

    [Authored]
    public LobbyBound Bounds { get; set; } = null!;

    /// <summary>The share of a fling's velocity that is lost in a second.</summary>
    [Authored]
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>How many of the drag's steps a fling makes in a second.</summary>
    [Authored]
    public float DragVelocity { get; set; } = 1;

    /// <summary>A movement that ends less than so many pixels from its start is a tap.</summary>
    [Authored]
    public int ClickDragThreshold { get; set; } = 10;

    /// <summary>How strongly the rubber band pulls back, per second.</summary>
    [Authored]
    public float BreakElasticity { get; set; } = 1;

    public bool ClickEnabled { get; private set; } = true;

    public bool DragEnabled { get; private set; } = true;

    public bool GetEnabled => ClickEnabled && DragEnabled;

    public float GetCamXPos => _camera.Transform.Position.X;

    public void Setup(Camera targetCamera) => _camera = targetCamera;

    /// <summary>Switched off altogether, it lets go of a press without a tap, and forgets its fling.</summary>
    public void SetEnabled(bool clickEnabled, bool dragEnabled)
    {
        (ClickEnabled, DragEnabled) = (clickEnabled, dragEnabled);
        if (clickEnabled || dragEnabled)
            return;

        EndMovement();
        _velocity = 0;
    }

    public void HandleInput()
    {
        var (touches, mouse) = (World.Input.TouchScreen.Touches, World.Input.Mouse);
        if (touches.Count > 0)
            Follow(touches[0].Position, touches[0].Phase);
        else if (mouse.IsHeld || mouse.WentUp)
            Follow(mouse.Position, mouse.WentDown ? TouchPhase.Began : mouse.WentUp ? TouchPhase.Ended : TouchPhase.Moved);
        if (_hasEndedMovement)
            Decelerate();
    }

    public void MoveTo(Vector2 position, bool includeElasticity) => Move(new Vector2(position.X - GetCamXPos, 0), includeElasticity);

    /// <summary>Sideways only.</summary>
    public void Move(Vector2 delta, bool useInnerBounds) =>
        _camera.Transform.Position = Bounds.ClampPositionWithinCameraBounds(_camera.Transform.Position + new Vector3(delta.X, 0, 0), useInnerBounds);

    private void Follow(Vector2 pointer, TouchPhase phase)
    {
        if (phase == TouchPhase.Began)
            BeginMovement(pointer);
        else if (_hasEndedMovement)
            return;
        else if (phase == TouchPhase.Ended)
            Release(pointer);
        else if (phase == TouchPhase.Lost)
            EndMovement();
        else if (DragEnabled)
            MoveCamera(pointer);
    }

    private void BeginMovement(Vector2 pointer)
    {
        EndMovement();
        if (IsOnUserInterface(pointer))
            return;

        (_hasEndedMovement, _startTouchPos, _lastTouchPos, _velocity) = (false, pointer, pointer, 0);
        onUserInputBegan?.Invoke();
    }

    private bool IsOnUserInterface(Vector2 pointer)
    {
        hits.Clear();
        World.Views.FindHits(pointer, hits);
        return hits.Count > 0;
    }

    /// <summary>What stands at the models' depth stays under the pointer.</summary>
    private void MoveCamera(Vector2 pointer)
    {
        var step = (_lastTouchPos.X - pointer.X) * _camera.WorldPerPixelAt(-_camera.Transform.Position.Z);
        step *= Math.Clamp(1 - MathF.Abs(WayBackInto(useInnerBounds: false)), 0, 1);
        Move(new Vector2(step, 0), useInnerBounds: false);
        _lastTouchPos = pointer;
        _velocity = (_velocity + step) / 2;
    }

    private void Release(Vector2 pointer)
    {
        EndMovement();
        if (ClickEnabled && Vector2.Distance(pointer, _startTouchPos) < ClickDragThreshold)
            DoClick(pointer);
    }

    private void EndMovement()
    {
        if (_hasEndedMovement)
            return;

        _hasEndedMovement = true;
        onUserInputEnded?.Invoke();
    }

    private void DoClick(Vector2 pointer)
    {
        _velocity = 0;
        World.Views.Cast(_camera.RayAt(pointer), TapReach)?.Object.GetComponent<InteractiveLobbyObject>()?.OnClick();
    }

    private void Decelerate()
    {
        // The controller may have been switched off by the tap of this very frame.
        if (!ClickEnabled && !DragEnabled)
            return;

        var seconds = World.Clock.Delta;
        var step = _velocity * seconds * DragVelocity + MathF.Min(1, seconds * BreakElasticity) * WayBackInto(useInnerBounds: true);

        // Steps that nobody sees would keep the lobby from ever coming to rest.
        const float Unseen = 1e-4f;
        Move(new Vector2(MathF.Abs(step) < Unseen ? 0 : step, 0), useInnerBounds: false);
        _velocity -= _velocity * MathF.Min(1, seconds * DecelerationRate);
    }

    private float WayBackInto(bool useInnerBounds) => Bounds.ClampPositionWithinCameraBounds(_camera.Transform.Position, useInnerBounds).X - GetCamXPos;
}
