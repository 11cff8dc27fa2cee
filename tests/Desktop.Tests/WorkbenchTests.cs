using Engine.Drawing;

namespace Desktop.Tests;

public sealed class WorkbenchTests
{
    /// <summary>Room for other versions of the system's fonts.</summary>
    private const float Tolerance = 0.01f;

    [Fact]
    public void The_workbench_looks_as_it_did()
    {
        using var workbench = new WorkbenchWorld();
        var expected = PixelTexture.Decode(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Workbench.png")))!;
        var actual = workbench.Picture;

        var difference = Likeness.Difference(expected, actual);
        if (difference <= Tolerance)
            return;

        var seen = Path.Combine(Path.GetTempPath(), "Workbench.png");
        File.WriteAllBytes(seen, actual.ToPng());
        Assert.Fail($"{difference:P1} of the picture has changed. Look at {seen}; if it is as it should be, put it in place of tests/Desktop.Tests/Workbench.png.");
    }
}
