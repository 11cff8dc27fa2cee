using Coding.Tests.Snap;
using Modules.SnapSystem.Formula;

namespace Spare.Tests.Snap;

public sealed class LocalFormulaEnvironmentTests
{
    [Fact]
    public void It_counts_a_block_without_what_is_connected_to_it()
    {
        var (a, b) = (TestBlock.Step("A"), TestBlock.Step("B"));
        TestBlock.Join(a, b);

        Assert.Equal(150, new LocalFormulaEnvironment().Evaluate(a.In).Depth);
    }
}
