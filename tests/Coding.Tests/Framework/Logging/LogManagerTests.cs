/*
 * Checks how the static LogManager hands out loggers, passes their records to appenders, applies
 * the root level and cuts off floods. The constructor sets the level to DEBUG, because the
 * manager's state is shared between tests. A RecordingAppender collects what gets through once a
 * test has added it. The empty nested classes only supply types to name loggers after.
 */
using Kivo.Logger;

namespace Coding.Tests.Framework.Logging;

public sealed class LogManagerTests : AppTest
{
    private readonly RecordingAppender output = new();

    public LogManagerTests() => LogManager.RootLevel = LogLevel.DEBUG;

    [Fact]
    [MayLog("Younger")]
    public void Every_logger_writes_to_every_appender_whichever_came_first()
    {
        // One logger is fetched before the appender is added and one after, and both must reach
        // it.
        var older = LogManager.GetLogger<Older>();
        LogManager.AddAppender(output);
        var younger = LogManager.GetLogger<Younger>();

        older.Info("one");
        // A null message is recorded as the text "(null)".
        younger.Error(null, new InvalidOperationException());

        Assert.Collection(
            output.Records,
            record => Assert.Equal(("one", LogLevel.INFO, older.Name), (record.Text, record.Level, record.SourceDescription)),
            record => Assert.Equal(("(null)", LogLevel.ERROR, younger.Name), (record.Text, record.Level, record.ClassName)));

        LogManager.RemoveAppender(output);
        older.Info("lost");
        Assert.Equal(2, output.Records.Count);
    }

    [Fact]
    public void Classes_of_one_short_name_share_the_logger_of_the_first()
    {
        var first = LogManager.GetLogger(typeof(First.Twin));

        // Loggers are looked up by the short class name, so the second Twin receives the first
        // one's logger, whose full name still points to First.
        Assert.Same(first, LogManager.GetLogger(typeof(Second.Twin)));
        Assert.Equal("Coding.Tests.Framework.Logging.LogManagerTests.First.Twin", first.Name);
    }

    /// <summary>
    /// Six records are logged. DEBUG lets through all but the verbose one, ERROR only error and
    /// fatal, and OFF none.
    /// </summary>
    [Theory]
    [InlineData(LogLevel.DEBUG, 5)]
    [InlineData(LogLevel.ERROR, 2)]
    [InlineData(LogLevel.OFF, 0)]
    [MayLog("Older")]
    public void The_root_level_gates_all_loggers(LogLevel root, int expected)
    {
        LogManager.AddAppender(output);
        LogManager.RootLevel = root;

        var log = LogManager.GetLogger<Older>();
        // Verbose is below the root level in each case, so the argument must not be turned into
        // text; doing so would throw.
        log.Verbose(new ThrowsWhenFormatted());
        log.Debug("");
        log.Info("");
        log.Warn("");
        log.Error("");
        log.Fatal("");

        Assert.Equal(expected, output.Records.Count);
        Assert.Equal(expected == 5, log.IsDebugEnabled);
    }

    [Fact]
    public void What_comes_without_an_end_is_soon_left_out()
    {
        LogManager.AddAppender(output);
        var log = LogManager.GetLogger<Talkative>();
        for (var i = 0; i < 5000; i++)
            log.Warn("again");
        // Of 5000 equal warnings 1000 records arrive, the last of them being the notice that more
        // is left out.
        Assert.Equal(1000, output.Records.Count);
        Assert.EndsWith("left out while it comes so often.)", output.Records[^1].Text);

        // The limit lifts with the world's time, so after three seconds a record arrives
        // unchanged.
        World.StepSeconds(3);
        log.Warn("later");
        Assert.Equal("later", output.Records[^1].Text);
    }

    [Fact]
    public void A_new_root_level_is_told_once()
    {
        var told = new List<LogLevel>();
        LogManager.OnLogLevelChanged += told.Add;

        // The level is DEBUG already, so this assignment is no change and is not told.
        LogManager.RootLevel = LogLevel.DEBUG;
        LogManager.RootLevel = LogLevel.INFO;
        LogManager.RootLevel = LogLevel.INFO;

        Assert.Equal([LogLevel.INFO], told);
    }

    private sealed class Older;

    private sealed class Younger;

    private sealed class Talkative;

    private static class First
    {
        internal sealed class Twin;
    }

    private static class Second
    {
        internal sealed class Twin;
    }

    private sealed class ThrowsWhenFormatted
    {
        public override string ToString() => throw new InvalidOperationException("formatted below the root level");
    }
}
