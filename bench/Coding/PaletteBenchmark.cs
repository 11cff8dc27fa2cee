using BenchmarkDotNet.Attributes;
using Programming;
using Programming.Palette;

namespace Bench.Coding;

/// <summary>
/// Each with its frame drawn: a palette is built in under 50 ms, even with all built-in blocks in one tab; a tab changes
/// within a frame of 16 ms; scrolling takes under 6 ms a frame.
/// </summary>
[MemoryDiagnoser]
public class PaletteBenchmark
{
    private const int MotorsTab = 1;
    private const int LongestTab = 7;

    private static readonly PalettePersistenceModel AllInOneTab = new()
    {
        Atomic = new PaletteContent { TabDefinitions = [new TabDefinition("All", null, false, false)], Contents = new ConstantTabRule("All") },
    };

    private CanvasWindow window = null!;
    private float way;

    private static PaletteManager Palette => PaletteManager.Instance;

    [GlobalSetup]
    public void OpenProject()
    {
        window = new CanvasWindow();
        window.Open(CanvasWindow.MakeProgram(120));
        BottomUIHandler.Instance!.SetViewState(BottomViewState.Palette, 0, null);
        Palette.PaletteUIController.OnTabClicked(LongestTab, forceUpdate: false);
        window.World.StepSeconds(1);
        window.RunFrame();
        if (!Palette.PaletteScrollView.IsActiveAndEnabled)
            throw new InvalidOperationException("The palette isn't shown.");
    }

    [GlobalCleanup]
    public void CloseWindow() => window.Dispose();

    [Benchmark]
    public void BuildDefault() => Build(null);

    [Benchmark]
    public void BuildAllInOneTab() => Build(AllInOneTab);

    [Benchmark]
    [Arguments(MotorsTab)]
    [Arguments(LongestTab)]
    public void ChangeToTab(int tab)
    {
        // Another one opens in between, so that all that shows is new; its frame is counted too.
        Palette.PaletteUIController.OnTabClicked(tab + 1, forceUpdate: false);
        window.RunFrame();
        Palette.PaletteUIController.OnTabClicked(tab, forceUpdate: false);
        window.RunFrame();
    }

    [IterationSetup(Target = nameof(OpenTabForTheFirstTime))]
    public void StartAnew()
    {
        CloseWindow();
        OpenProject();
    }

    /// <summary>Its pictures have never been drawn.</summary>
    [Benchmark]
    public void OpenTabForTheFirstTime()
    {
        Palette.PaletteUIController.OnTabClicked(MotorsTab, forceUpdate: false);
        window.RunFrame();
    }

    [Benchmark]
    public void Scroll()
    {
        Palette.PaletteScrollView.HorizontalNormalizedPosition = 0.5f + (MathF.Sin(way += 0.005f) / 2);
        window.RunFrame();
    }

    private void Build(PalettePersistenceModel? palette)
    {
        Palette.LoadNewPaletteContent(palette);
        window.RunFrame();
    }
}
