/*
 * Checks the on-screen log view: which records it lists, how its filters work, when it appears and
 * how it treats records from other threads. The constructor loads the shipped content, has
 * LogManager create the view and finds it while it is still hidden. The tests then log through a
 * normal logger, operate the view's controls and compare Texts, which reads the visible rows from
 * top to bottom.
 */
using Engine.Input;
using Engine.Ui;
using Kivo.Logger;

namespace Coding.Tests.Framework.Logging;

public sealed class RuntimeLogViewTests : AppTest
{
    private static readonly ILog Logger = LogManager.GetLogger<RuntimeLogViewTests>();

    private readonly RuntimeLogViewAppender view;

    public RuntimeLogViewTests()
        : base(Shipped.Load())
    {
        LogManager.RootLevel = LogLevel.DEBUG;
        LogManager.UseRuntimeLogView();
        view = Assert.Single(World.FindComponents<RuntimeLogViewAppender>(withInactive: true));
    }

    [Fact]
    public void It_shows_the_latest_records_that_its_filter_admits()
    {
        for (var i = 0; i <= 200; i++)
            Logger.Info("Text " + i);
        // 201 records were logged but 200 are kept, newest first, so "Text 0" has dropped out.
        Assert.Equal((200, "Text 200", "Text 1"), (Texts.Count, Texts[0], Texts[^1]));

        view.LogViewToggle.IsOn = true;
        // The filter finds a part of the text in any case: "TEXT 19" matches 190 to 199 and also
        // 19.
        view.ContentInputField.Text = "TEXT 19";
        Assert.Equal(["Text 199", "Text 198", "Text 197", "Text 196", "Text 195", "Text 194", "Text 193", "Text 192", "Text 191", "Text 190", "Text 19"], Texts);
        view.ContextInputField.Text = "AppManagers";
        Assert.Empty(Texts);
        // The context is matched against the logger's name, again by part and in any case.
        view.ContextInputField.Text = "logview";
        view.ContentInputField.Text = "";
        Assert.Equal(200, Texts.Count);

        // The level control does two things: it hides the info records already listed and changes
        // the root level for all loggers.
        view.LogLevelDropDown.Value = (int)LogLevel.ERROR;
        Assert.Empty(Texts);
        Assert.Equal(LogLevel.ERROR, LogManager.RootLevel);
    }

    [Fact]
    [MayLog("RuntimeLogViewTests")]
    public void It_comes_up_by_keys_and_by_itself_on_a_fatal_record()
    {
        Assert.False(view.Object.ActiveSelf);
        World.Strike(KeyCode.L, KeyCode.LeftControl);
        Assert.True(view.Object.ActiveSelf);
        World.Strike(KeyCode.L, KeyCode.LeftControl);
        Assert.False(view.Object.ActiveSelf);

        // The view was just hidden again, so only the fatal record can have opened it.
        Logger.Fatal("lost");
        Assert.True(view.Object.ActiveSelf);
    }

    [Fact]
    public void Records_of_other_threads_wait_for_the_next_frame()
    {
        var other = new Thread(() => Logger.Warn("from afar"));
        other.Start();
        // Waiting for the thread proves that the record was logged; it is missing only because the
        // view takes it in at the next frame.
        other.Join();
        Assert.Empty(Texts);

        World.Step();
        Assert.Equal(["from afar"], Texts);
    }

    /// <summary>
    /// Inactive rows are skipped, and the message is the second line of a row's label.
    /// </summary>
    private List<string> Texts => view.ScrollRect.Content!.Children
        .Where(row => row.Object.ActiveSelf)
        .Select(row => row.Object.GetComponent<Label>()!.Text.Split('\n')[1])
        .ToList();
}
