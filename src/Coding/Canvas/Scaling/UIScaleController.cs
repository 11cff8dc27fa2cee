using System.Numerics;
using Modules.Common.Extensions;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Pivra;

namespace Programming;

/// <summary>
/// Keeps what lies on the screen about as large for the hand on every device. Small screens get a little less of it. What
/// it knows holds for the whole app.
/// </summary>
public sealed class UIScaleController : Component, IManager
{
    /// <summary>Reference pixels to the unit on every scaled canvas.</summary>
    public const float PPU = 25;

    private const int SmallestScreen = 30;

    private static readonly ClassWide<ScaleState> State = new(() => new ScaleState());

    private bool notifyOnRescaled;
    private bool screenHasChanged;

    /// <summary>Told the size of the screen, in pixels, after everything was rescaled.</summary>
    public static event Action<Vector2>? OnRescaled
    {
        add => State.Value.OnRescaled += value;
        remove => State.Value.OnRescaled -= value;
    }

    /// <summary>The size of the screen that everything is scaled for.</summary>
    public static Vector2 CurrentScreenSize => State.Value.ScreenSize;

    /// <summary>1 on large screens, less on small ones.</summary>
    public static float ScaleFactor => ScaleState.TargetDPI[^1] / ScaleState.TargetDPI[State.Value.CurrentScaleLevel];

    /// <summary>The height in inches from which a screen counts as large.</summary>
    public static float HeightThreshold
    {
        get => State.Value.HeightBreakpoints[0];
        set => State.Value.HeightBreakpoints[0] = value;
    }

    /// <summary>The threshold that everything is scaled for.</summary>
    public static float OldHeightThreshold => State.Value.OldHeightThreshold;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    /// <summary>Pixels to the unit for the screen as it is now.</summary>
    internal static float PixelsPerUnit => PlatformUtil.PlatformSettings.ScreenDPI / ScaleState.TargetDPI[State.Value.FindLevel()];

    public static void RegisterUIScaler(UIScaler scaler)
    {
        var state = State.Value;
        if (state.UIScalers.Contains(scaler))
            return;

        state.UIScalers.Add(scaler);
        if (state.FirstFrameRescaleDone)
            scaler.Rescale(setReferencePixels: true);
    }

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
        State.Value.UIScalers.Clear();
        State.Value.FirstFrameRescaleDone = false;
    }

    /// <summary>The density may change although the size stays.</summary>
    protected override void OnScreenChanged() => screenHasChanged = true;

    protected override void OnUpdate()
    {
        var state = State.Value;
        var screen = World.Screen;
        if (screen.Width < SmallestScreen || screen.Height < SmallestScreen)
            return;
        if (state.FirstFrameRescaleDone && !screenHasChanged && screen.Size == state.ScreenSize && OldHeightThreshold.Approximately(HeightThreshold))
            return;

        screenHasChanged = false;
        state.OldHeightThreshold = HeightThreshold;
        state.CurrentScaleLevel = state.FindLevel();
        state.UIScalers.RemoveAll(static scaler => !scaler.IsAlive());
        foreach (var scaler in state.UIScalers)
            scaler.Rescale(setReferencePixels: true);
        state.ScreenSize = screen.Size;
        state.FirstFrameRescaleDone = notifyOnRescaled = true;
    }

    protected override void OnLateUpdate()
    {
        if (!notifyOnRescaled || State.Value.OnRescaled is not { } listeners)
            return;

        notifyOnRescaled = false;
        listeners(CurrentScreenSize);
    }

    private sealed class ScaleState
    {
        /// <summary>Units to the inch on each level.</summary>
        public static readonly float[] TargetDPI = [96, 72];

        /// <summary>Below which height, in inches, a screen is on each level.</summary>
        public readonly float[] HeightBreakpoints = [4.7f, 100_000_000];

        public Action<Vector2>? OnRescaled;

        public List<UIScaler> UIScalers { get; } = [];

        public int CurrentScaleLevel { get; set; }

        public float OldHeightThreshold { get; set; }

        public Vector2 ScreenSize { get; set; }

        public bool FirstFrameRescaleDone { get; set; }

        public int FindLevel()
        {
            var height = App.World.Screen.Height / PlatformUtil.PlatformSettings.ScreenDPI;
            return Array.FindIndex(HeightBreakpoints, breakpoint => height < breakpoint);
        }
    }
}
