using Engine.Objects;
using Kivo.Logger;

namespace Spare.Tests.Framework;

public sealed class InAppLogAppenderTests : AppTest
{
    private static readonly ILog Logger = LogManager.GetLogger<InAppLogAppenderTests>();

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void It_removes_itself_from_release_builds_unless_told_to_stay(bool isDebugBuild, bool destroysItself, bool stays)
    {
        World.Platform = World.Platform with { IsDebugBuild = isDebugBuild };
        var console = World.CreateObject("Console").AddComponent<InAppLogAppender>(made => made.DestroyInDebugBuilds = destroysItself);

        Logger.Warn("careful");
        World.Step();

        Assert.Equal(stays, console.IsAlive());
        Assert.Equal(stays ? 1 : 0, console.LogMessages.Count);
    }

    [Fact]
    public void It_holds_a_hundred_records_and_drops_ten_at_a_time()
    {
        World.Platform = World.Platform with { IsDebugBuild = true };
        var console = World.CreateObject("Console").AddComponent<InAppLogAppender>();
        World.Step();

        for (var i = 0; i <= 100; i++)
            Logger.Warn(i);
        Logger.Info("below its level");

        Assert.Equal((91, "10", "100"), (console.LogMessages.Count, console.LogMessages[0].Text, console.LogMessages[^1].Text));
        console.Enabled = false;
        Logger.Warn("unheard");
        Assert.Equal(91, console.LogMessages.Count);
    }
}
