/*
 * Builds the workbench scene in a world and compares its picture with the likeness kept as
 * Workbench.png.
 */
using Desktop.Workbench;
using Tests;

namespace Desktop.Tests;

[Collection("There is one app at a time")]
public sealed class WorkbenchTests
{
    [Fact]
    public void The_workbench_looks_as_it_did()
    {
        using var workbench = new DesktopWorld(WorkbenchScene.Build);
        Likeness.AssertAsBefore("Workbench.png", workbench.Picture);
    }
}
