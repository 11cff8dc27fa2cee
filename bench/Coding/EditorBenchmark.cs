using BenchmarkDotNet.Attributes;
using Engine.Input.Events;
using Programming;

namespace Bench.Coding;

/// <summary>An editor is on the screen in the frame after the tap, so that frame must not be felt.</summary>
[MemoryDiagnoser]
public class EditorBenchmark
{
    private CanvasWindow window = null!;
    private LiteralInput literal = null!;

    /// <summary>Their first values open the pad, a slider and a picker.</summary>
    [Params("WaitForTime", "EncMotorSpeed", "SetHubLightIndexColor")]
    public string Block { get; set; } = "";

    [GlobalSetup]
    public void OpenProject()
    {
        window = new CanvasWindow();
        window.Open(CanvasWindow.MakeProgram(100));
        literal = window.World.FindComponents<LiteralInput>().First(each => each.Parameter.Block.Definition.TypeName == Block);
    }

    [GlobalCleanup]
    public void CloseWindow() => window.Dispose();

    /// <summary>The tap also closes the editor before.</summary>
    [Benchmark]
    public void TapAndDraw()
    {
        literal.OnPointerClick(new PointerEventData(null));
        window.RunFrame();
    }
}
