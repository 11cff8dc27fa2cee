/*
 * Measures frames of the model menu while it rests, unfolds, slides or scrolls. Open brings a
 * headless app to the lobby, clicks the cat's button and waits until the menu can be fetched, then
 * shows a theme's activities in it and hooks in the drawing. The moving benchmarks take their
 * position from Share, which advances the step counter each time it is read, so it may be read
 * only once a frame.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using BenchmarkDotNet.Attributes;
using Desktop;
using Engine.Drawing;
using Engine.Platform;
using Halix;

namespace Bench.Lobby;

/// <summary>One frame of the model menu over the lobby. Aims: under 8 ms at 1280 × 800, and under 16 ms at 1920 × 1200.</summary>
[MemoryDiagnoser]
public class MenuBenchmark
{
    private HeadlessApp app = null!;
    private UICardboardPanel menu = null!;
    private nint pixels;
    private int step;

    [Params(1280, 1920)]
    public int Width { get; set; }

    /// <summary>Goes from 0 to 1 and back, a second each way.</summary>
    private float Share => MathF.Abs(step++ % 120 - 60) / 60f;

    [GlobalSetup]
    public void Open()
    {
        var height = Width * 5 / 8;
        // The language is fixed, so that the menu's texts don't depend on the machine.
        app = new HeadlessApp(new PlatformIdentity { Screen = new Screen(Width, height, 96), SystemLanguage = CultureInfo.GetCultureInfo("en-US") });
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        app.ToLobby();
        LobbyRoot.Instance.GetModelButton(ModelType.Cat)!.OnClick();
        // The menu opens over several frames after the click, so time has to pass before the panel
        // is fetched.
        app.World.StepSeconds(6);
        menu = UIManager.Instance.Get<UICardboardPanel>()!;
        ((UIActivityPanel)menu.ActivityPanel.Panel).Show(DataStorage.GetTheme(210)!, immediate: true);

        // The address is kept in a field as well, because End has to free the memory.
        var frame = new PixelBuffer(pixels = Marshal.AllocHGlobal(Width * height * 4), Width, height, Width * 4);
        app.World.Phases.Drawing += () =>
        {
            if (app.World.Display.IsOutdated)
                app.World.Display.Draw(frame);
        };
        app.World.StepSeconds(2);
    }

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        // Comes after the app's disposal, since the drawing handler writes to this memory.
        Marshal.FreeHGlobal(pixels);
    }

    [Benchmark]
    public void Rest() => app.World.Step();

    [Benchmark]
    public void Unfold()
    {
        var unfolding = menu.CardboardBackground.Unfolding;
        // The inner assignment hands its value on, so the stored time and the animated one come
        // from a single read of Share.
        unfolding.DoAnimation(unfolding.CurrentTime = Share);
        app.World.Step();
    }

    [Benchmark]
    public void Slide()
    {
        // Both scroll views need the same target; reading Share for each would set them a step
        // apart and double the speed.
        var share = Share;
        menu.PanelScrollRect!.SetTarget(share);
        menu.BackgroundScrollRect!.SetTarget(share);
        app.World.Step();
    }

    /// <summary>The slide to the activities as it really goes: their tiles swing meanwhile.</summary>
    [Benchmark]
    public void SlideAndSwing()
    {
        foreach (var tile in ((UIActivityPanel)menu.ActivityPanel.Panel).Tiles)
            tile.SwingInModifier.DoAnimation(step % 60 / 60f);
        Slide();
    }

    [Benchmark]
    public void Scroll()
    {
        ((UIThemePanel)menu.ThemePanel.Panel).ScrollRect.VerticalNormalizedPosition = Share;
        app.World.Step();
    }
}
