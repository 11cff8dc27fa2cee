using System.Collections;
using System.Numerics;
using Modules.Common.Singletons;
using Pivra;

namespace Halix;

/// <summary>
/// The eye on the lobby: it zooms to a chosen model and back, and pans once at the first start. It also decides whether
/// the lobby takes taps and drags: only while they are switched on and nothing covers it.
/// </summary>
public sealed class LobbyCameraController : SceneSingleton<LobbyCameraController>
{
    public Action? onOnboardingAnimationComplete;
    public Action? onZoomComplete;

    private readonly InputHolders<object> covers;
    private LobbyCameraInput cameraInput = null!;
    private (bool Clicks, bool Drags) switches = (true, true);
    private Routine? zoom;
    private Routine? onboardingPan;
    private bool onboardingAnimationComplete;

    public LobbyCameraController() => covers = new(OnCoversChanged);

    /// <summary>True also where there is no lobby.</summary>
    public static bool InputEnabled => Instance?.GetIsInputEnabled() ?? true;

    [Authored]
    public LobbyBound LobbyBounds { get; set; } = null!;

    /// <summary>Its y and z are the camera's in the overview.</summary>
    [Authored]
    public Vector3 ZoomedOutValue { get; set; }

    /// <summary>Beside a model's camera position; x and y grow with the screen's aspect.</summary>
    [Authored]
    public Vector3 ZoomedInOffset { get; set; }

    /// <summary>Of a zoom, in seconds.</summary>
    [Authored]
    public float Duration { get; set; } = 1;

    [Authored]
    public Curve Curve { get; set; } = Easing.InOut;

    [Authored]
    public float PanDuration { get; set; } = 1;

    [Authored]
    public Curve PanCurve { get; set; } = Easing.InOut;

    public Camera LobbyCamera { get; private set; } = null!;

    public bool IsClickEnabled => cameraInput.ClickEnabled;

    public bool IsDragEnabled => cameraInput.DragEnabled;

    /// <summary>The onboarding lasts until the child has been in any activity.</summary>
    private bool IsOnboarding => onboardingAnimationComplete || Prefs.GetIsFirstTimeOpen();

    private Vector3 Position
    {
        get => LobbyCamera.Transform.Position;
        set => LobbyCamera.Transform.Position = value;
    }

    private float EndOfFirstPan => LobbyBounds.Bounds.Center.X - LobbyBounds.Bounds.Extents.X / 2;

    private Vector3 OverviewPosition => ZoomedOutValue with { X = Math.Clamp(Position.X, -LobbyBounds.Bounds.Extents.X, LobbyBounds.Bounds.Extents.X) };

    public static void EnableInput(bool enabled) => EnableInput(enabled, enabled);

    /// <summary>What is switched on while the lobby is covered waits for the last cover to go.</summary>
    public static void EnableInput(bool clickEnabled, bool dragEnabled)
    {
        if (Instance is not { } camera)
            return;

        camera.switches = (clickEnabled, dragEnabled);
        camera.ApplySwitches();
    }

    /// <summary>Keeps all input from the lobby until the same one calls <see cref="Uncover"/>.</summary>
    public static void Cover(object by) => Instance?.covers.Add(by);

    /// <summary>When the last cover goes the lobby takes input again; in the onboarding, taps alone.</summary>
    public static void Uncover(object by) => Instance?.covers.Remove(by);

    public bool GetIsInputEnabled() => cameraInput.GetEnabled;

    /// <summary>Once the lobby's panels stand.</summary>
    public void Setup()
    {
        if (UIManager.Instance is not { } panels)
        {
            ReportMissing(nameof(UIManager));
            return;
        }

        if (panels.Get<UICardboardPanel>() is { } menu)
        {
            menu.onCardboardHideStarted += ReturnCameraToPanPosition;
            menu.onCardboardHideEnded += OnCardboardHideEnded;
        }
        else
        {
            ReportMissing(nameof(UICardboardPanel));
        }

        if (panels.Get<UICreativeCanvasPanel>() is { } creativeCanvas)
        {
            creativeCanvas.onBeginHide += ReturnCameraToPanPosition;
            creativeCanvas.onBecameInvisible += OnCardboardHideEnded;
        }
        else
        {
            ReportMissing(nameof(UICreativeCanvasPanel));
        }
    }

    public void ModelButtonClicked(ModelButton model, bool immediately)
    {
        EnableInput(false);
        var target = model.CameraPosition + ZoomedInOffset with { Z = 0 } * LobbyCamera.Aspect;
        Zoom(Position, target, immediately ? 0 : Duration, reverse: false);
    }

    public void OnBoardingAnimation()
    {
        if (onboardingAnimationComplete)
            onOnboardingAnimationComplete?.Invoke();
        else
            onboardingPan = StartRoutine(DoOnboardingPan());
    }

    /// <summary>Also in the middle of its pan.</summary>
    public void EndOnboarding()
    {
        StopRoutine(onboardingPan);
        onboardingAnimationComplete = false;
        covers.Remove(this);
        EnableInput(true);
    }

    /// <summary>Sideways only, and no further than the camera would come to rest.</summary>
    public void SetCameraPosition(Vector3 position) => cameraInput.MoveTo(position.AsVector2(), includeElasticity: true);

    protected override void OnCreated()
    {
        base.OnCreated();
        LobbyCamera = Object.GetComponentInChildren<Camera>(withInactive: true) ?? throw new InvalidOperationException("Failed to get camera component in children.");
        cameraInput = GetComponent<LobbyCameraInput>() ?? throw new InvalidOperationException("Failed to get lobbyCameraInput component.");
        LobbyRoot.Instance?.onModelButtonClicked += OnModelButtonClicked;
        cameraInput.Setup(LobbyCamera);
    }

    protected override void OnFirstUpdate() => Position = OverviewPosition;

    protected override void OnLateUpdate()
    {
        LobbyCamera.Transform.LocalRotation = Quaternion.Identity;

        // A wide window pushes the camera off the only model that answers, and nobody could drag it back.
        if (onboardingAnimationComplete && IsClickEnabled && !IsDragEnabled)
            SetCameraPosition(new Vector3(EndOfFirstPan, 0, 0));
        if (IsClickEnabled || IsDragEnabled)
            cameraInput.HandleInput();
    }

    private void OnCoversChanged()
    {
        if (!covers.Any)
            switches = (true, !IsOnboarding);
        ApplySwitches();
    }

    private void ApplySwitches() => cameraInput.SetEnabled(switches.Clicks && !covers.Any, switches.Drags && !covers.Any);

    private void ReportMissing(string what) => World.Log.Error($"[ERROR] LobbyCameraController.Setup >{what} not found!");

    private void OnModelButtonClicked(ModelButton model) => ModelButtonClicked(model, immediately: false);

    private void ReturnCameraToPanPosition() =>
        Zoom(LobbyBounds.ClampPositionWithinCameraBounds(OverviewPosition, useInnerBounds: true), Position, Duration, reverse: true);

    private void OnCardboardHideEnded() => Uncover(LobbyRoot.Instance);

    private void Zoom(Vector3 from, Vector3 to, float duration, bool reverse)
    {
        StopRoutine(zoom);
        zoom = StartRoutine(DoZoom(from, to, duration, reverse));
    }

    private IEnumerator DoZoom(Vector3 from, Vector3 to, float duration, bool reverse)
    {
        for (var share = 0f; share < 1;)
        {
            share = Advanced(share, duration);
            Position = Vector3.Lerp(from, to, Curve.At(reverse ? 1 - share : share));
            yield return null;
        }

        onZoomComplete?.Invoke();
    }

    private IEnumerator DoOnboardingPan()
    {
        Cover(this);
        PanTo(LobbyBounds.Bounds.Max.X);
        var start = Position.X;
        for (var share = 0f; share < 1;)
        {
            share = Advanced(share, PanDuration);
            PanTo(float.Lerp(start, EndOfFirstPan, PanCurve.At(share)));
            yield return null;
        }

        PanTo(EndOfFirstPan);
        onboardingAnimationComplete = true;
        Uncover(this);
        onOnboardingAnimationComplete?.Invoke();
    }

    private void PanTo(float x) => cameraInput.MoveTo(new Vector2(x, 0), includeElasticity: false);

    private float Advanced(float share, float duration) => duration > 0 ? MathF.Min(1, share + World.Clock.Delta / duration) : 1;
}
