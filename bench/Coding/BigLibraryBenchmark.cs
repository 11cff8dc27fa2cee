/*
 * Times one frame of the big library view while its grid scrolls, either the grid of categories or
 * that of one category's items. Setup opens a program of 100 blocks, shows the chooser with a
 * library made of the shipped sounds, and keeps the grid that ShowsItems selects. Each run then
 * shifts that grid and lets the window step and draw.
 */
using BenchmarkDotNet.Attributes;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;
using Programming;

namespace Bench.Coding;

/// <summary>A frame in which the big library scrolls may take 8 ms. All shipped sounds are put into one grid for it.</summary>
[MemoryDiagnoser]
public class BigLibraryBenchmark
{
    private CanvasWindow window = null!;
    private RectTransform grid = null!;
    private int frame;

    [Params(false, true)]
    public bool ShowsItems { get; set; }

    [GlobalSetup]
    public void OpenLibrary()
    {
        window = new CanvasWindow();
        window.Open(CanvasWindow.MakeProgram(100));
        var chooser = BigLibView.Instance!;
        chooser.Show(new AllSounds(), null, (string _) => { }, null, currentSelection: "");
        window.World.StepSeconds(1);
        if (ShowsItems)
            window.World.Tap(chooser.CategoryContentTransform.Children[0]);
        window.World.StepSeconds(1);
        grid = ShowsItems ? chooser.ItemContentTransform : chooser.CategoryContentTransform;
    }

    [GlobalCleanup]
    public void CloseWindow() => window.Dispose();

    [Benchmark]
    public void Scroll()
    {
        // The position follows a triangle wave: Y is 13.3 × 300 = 3,990 at frame 0, 0 at frame 300
        // and 3,990 again at frame 600, so it moves by 13.3 a frame and doesn't jump where the
        // cycle repeats.
        grid.AnchoredPosition = grid.AnchoredPosition with { Y = 13.3f * Math.Abs((frame++ % 600) - 300) };
        window.RunFrame();
    }

    /// <summary>As many categories as there are sounds, with all sounds in each.</summary>
    private sealed class AllSounds : IBigLib, IBigLibCategory
    {
        public IReadOnlyList<IBigLibItem> Items { get; } = [.. SoundLibrary.Instance!.SoundBigLibrary().Categories.SelectMany(category => category.Items)];

        public IReadOnlyList<IBigLibCategory> Categories => [.. Enumerable.Repeat(this, ItemCount)];

        public int ItemCount => Items.Count;

        public ILoadOperation<Sprite> LoadIcon() => Items[0].LoadIcon();
    }
}
