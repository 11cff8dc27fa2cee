using Engine.Platform;

namespace Engine.Objects;

public sealed partial class World
{
    private Screen? toldScreen;
    private double awakeUntil;

    public bool HasFocus { get; private set; } = true;

    public bool IsPaused { get; private set; }

    /// <summary>How many frames a second its window runs; 0 or less stands for the usual number.</summary>
    public int TargetFrameRate
    {
        get;
        set => field = value > 0 ? value : FramesPerSecond;
    } = FramesPerSecond;

    /// <summary>Set by the app while it must run on although it is paused.</summary>
    public bool RunsWhilePaused { get; set; }

    /// <summary>Set by the app while closing must wait for work under way.</summary>
    public Func<bool>? IsBusy { get; set; }

    /// <summary>Whether it needs all its frames.</summary>
    public bool IsAwake => Clock.RealTime < awakeUntil;

    /// <summary>
    /// For what needs every frame although nothing shows. Input, messages and whatever changes the picture see to it
    /// themselves.
    /// </summary>
    /// <param name="seconds">Usually enough to bridge the pauses of what moves now and then.</param>
    public void StayAwake(double seconds = 2) => awakeUntil = Math.Max(awakeUntil, Clock.RealTime + seconds);

    public void RaiseFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus)
            return;
        HasFocus = hasFocus;
        StayAwake();
        Tell(component => component.OnAppFocus(HasFocus));
    }

    public void RaisePaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;
        IsPaused = isPaused;
        Tell(component => component.OnAppPaused(IsPaused));
        sound?.Card?.FollowPause();
        SavePreferences();
    }

    public void RaiseQuit()
    {
        Tell(component => component.OnAppQuit());
        SavePreferences();
    }

    private void TellOfNewScreen()
    {
        var before = toldScreen ?? Screen;
        toldScreen = Screen;
        if (before == Screen)
            return;

        Run(Phases.Layout);
        Tell(static component => component.OnScreenChanged());
    }

    private void Tell(Action<Component> hook)
    {
        foreach (var component in FindComponents<Component>())
        {
            if (component.IsRunning && component.IsAlive())
                Hooks.Call(hook, component);
        }
    }
}
