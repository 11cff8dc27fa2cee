using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine.Objects;
using Programming;

namespace Bench.Coding;

/// <summary>
/// An undo may take 300 ms with 2,000 blocks on the canvas and 30 ms with 100, a thumbnail 50 ms, a save 16 ms, or a frame
/// would be late. A hundred openings and closings must leave memory and the number of objects where they were.
/// </summary>
[MemoryDiagnoser]
public class EditingBenchmark
{
    private const int Openings = 100;

    private CanvasWindow window = null!;
    private IProjectFolder folder = null!;

    [Params(100, 2000)]
    public int Blocks { get; set; }

    [GlobalSetup]
    public void OpenProject()
    {
        window = new CanvasWindow();
        folder = window.Open(CanvasWindow.MakeProgram(Blocks));
        UndoRedoListener.Instance.AddUndoEvent(new UndoEvent(UndoEvent.EventType.Move));
    }

    [GlobalCleanup(Targets = [nameof(Undo), nameof(Thumbnail), nameof(Save)])]
    public void CloseWindow() => window.Dispose();

    [GlobalCleanup(Target = nameof(CloseAndOpen))]
    public void LookForLeaks()
    {
        var before = Usage();
        for (var i = 0; i < Openings; i++)
            CloseAndOpen();
        Console.WriteLine($"// Before {Openings} openings: {before}. After them: {Usage()}.");
        window.Dispose();
    }

    /// <summary>With the frame that shows it. Every other one is a redo, which is the same work.</summary>
    [Benchmark]
    public void Undo()
    {
        var history = UndoRedoListener.Instance;
        if (history.HasUndoActions)
            history.Undo();
        else
            history.Redo();
        window.RunFrame();
    }

    /// <summary>Of as many blocks as can be in view, up to the bytes of its file: at the size that the app saves, and at that of a host that names none.</summary>
    [Benchmark]
    [Arguments(256, 192)]
    [Arguments(1024, 768)]
    public void Thumbnail(int width, int height)
    {
        var layers = CameraManager.Instance.ProgrammingCamera.Layers;
        ThumbnailGenerator.Instance.GenerateThumbnail(
            picture =>
            {
                picture!.ToPng();
                window.World.Destroy(picture);
            },
            layers,
            new Vector3(14, -8, 0),
            uploadToGPU: false,
            backgroundColor: null,
            CameraManager.MaxZoom,
            new Vector2(width, height));
        window.World.Step();
    }

    /// <summary>In whichever frame the work is stored, beside a running program too.</summary>
    [Benchmark]
    public void Save()
    {
        CanvasHandler.Instance.CurrentProject!.Project.program.autoPlayOnStartup ^= true;
        CanvasHandler.Instance.SaveProject(forceSave: true, generateThumbnail: false, onDoneSaving: null);
    }

    [Benchmark]
    public void CloseAndOpen()
    {
        CanvasHandler.Instance.ExitProject(null);
        window.RunFrame();
        window.Open(folder);
    }

    private string Usage() => $"{GC.GetTotalMemory(forceFullCollection: true) / 1024} KB, {window.World.FindComponents<Transform>(withInactive: true).Count} objects";
}
