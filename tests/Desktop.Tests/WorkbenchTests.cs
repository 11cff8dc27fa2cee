using Tests;

namespace Desktop.Tests;

public sealed class WorkbenchTests
{
    [Fact]
    public void The_workbench_looks_as_it_did()
    {
        using var workbench = new WorkbenchWorld();
        Likeness.AssertAsBefore("Workbench.png", workbench.Picture);
    }
}
