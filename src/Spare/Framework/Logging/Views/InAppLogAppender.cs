/*
 * Shows log messages in a window drawn over the app. While enabled it is registered with the
 * LogManager, whose messages reach Print; those that pass the filter go to the records, which
 * OnUpdate asks to show what waits and which hand it to Keep. Draw then paints the kept list,
 * either as the full window or as a small one with just the toggle. The toggles drawn there also
 * steer the level filter and the collapsing of repeats.
 */
using System.Numerics;

namespace Kivo.Logger;

/// <summary>A console window in the app, for scenes that carry it. The first warning opens it.</summary>
public sealed class InAppLogAppender : Component, ILogAppender, IDeveloperPanel
{
    private const int WindowId = 123456;
    private const float TitleBarHeight = 20;
    private const float LogWindowMargin = 100;
    private const int MaxNumberOfLogEntries = 100;
    private const int EntriesTrimmedAtOnce = 10;
    private const float ColumnSpacingWidth = 10;
    private const float ColumnLogLevelWidth = 50;
    private const float ColumnClassNameWidth = 140;

    private static readonly Vector2 NativeSize = new(1024, 768);

    private readonly List<ILogMessage> logMessages = [];
    /// <summary>
    /// Stands between Print and the list, so that Print doesn't touch what Draw reads.
    /// </summary>
    private readonly MainThreadRecords records;
    private Rect logWindowShownRect = new(100, 100, 824, 568);
    private Rect logWindowHiddenRect = new(824, 15, 150, 50);
    private float logWindowScrollPosition;
    /// <summary>
    /// Set by the first message above INFO and not cleared again, so that later warnings don't
    /// reopen a window the user has hidden.
    /// </summary>
    private bool isInAppLogAppenderEnabled;
    private bool isShowLogToggleSet = true;
    private bool isEnableDebugToggleSet;
    private bool isCollapseToggleSet = true;

    public InAppLogAppender() => records = new MainThreadRecords(Keep);

    /// <summary>Whether it removes itself from builds that aren't debug builds.</summary>
    [Authored]
    public bool DestroyInDebugBuilds { get; set; } = true;

    /// <summary>
    /// Draw overwrites this from the debug toggle, so a value set from outside lasts until the next
    /// Draw.
    /// </summary>
    public LogLevel LevelFilter { get; set; }

    /// <summary>The latest ones, oldest first.</summary>
    public IReadOnlyList<ILogMessage> LogMessages => logMessages;

    public void Print(ILogMessage message)
    {
        if (message.Level >= LevelFilter)
            records.Add(message);
    }

    public void Draw(DeveloperGui gui)
    {
        // The layout is written for 1024 by 768 and stretched to the screen, on each axis by
        // itself.
        gui.Scale = gui.ScreenSize / NativeSize;
        LevelFilter = isEnableDebugToggleSet ? LogLevel.DEBUG : LogLevel.WARN;
        // The rectangle that comes back is stored and passed in again at the next Draw, separately
        // for the two windows.
        if (isShowLogToggleSet)
            logWindowShownRect = gui.Window(WindowId, logWindowShownRect, "Console", () => DrawWindow(gui));
        else
            logWindowHiddenRect = gui.Window(WindowId, logWindowHiddenRect, "Console", () => DrawShowLogToggle(gui));
    }

    protected override void OnCreated() => DeveloperScreen.Show(this);

    protected override void OnEnabled()
    {
        if (!World.Platform.IsDebugBuild && DestroyInDebugBuilds)
        {
            World.Destroy(Object);
            // Leaves before registering, so the object being destroyed isn't added as an appender.
            return;
        }

        LevelFilter = LogLevel.WARN;
        LogManager.AddAppender(this);
    }

    protected override void OnDisabled() => LogManager.RemoveAppender(this);

    protected override void OnUpdate() => records.ShowWaiting();

    private void Keep(ILogMessage record)
    {
        logMessages.Add(record);
        // The 101st message drops the oldest 10 and leaves 91, so trimming isn't needed at each
        // message.
        if (logMessages.Count > MaxNumberOfLogEntries)
            logMessages.RemoveRange(0, EntriesTrimmedAtOnce);
        if (!isInAppLogAppenderEnabled && record.Level > LogLevel.INFO)
            isInAppLogAppenderEnabled = isShowLogToggleSet = true;
        // Scrolls as far down as possible, where the newest message stands.
        logWindowScrollPosition = float.MaxValue;
    }

    private void DrawWindow(DeveloperGui gui)
    {
        DrawShowLogToggle(gui);
        gui.Row(() =>
        {
            // Comes before the records are drawn, so a cleared list is already empty in this pass.
            if (gui.Button("Clear", 50))
                logMessages.Clear();
            isEnableDebugToggleSet = gui.Toggle(isEnableDebugToggleSet, "Enable Debug", 100);
            isCollapseToggleSet = gui.Toggle(isCollapseToggleSet, "Collapse", 110);
        });

        gui.FontSize = 12;
        // With the starting height this is 568 - 20 - 100 = 448.
        var height = logWindowShownRect.Height - TitleBarHeight - LogWindowMargin;
        logWindowScrollPosition = gui.Scroll(logWindowScrollPosition, logWindowShownRect.Width, height, () => DrawRecords(gui));
    }

    private void DrawShowLogToggle(DeveloperGui gui) => isShowLogToggleSet = gui.Toggle(isShowLogToggleSet, "Show Log", 80);

    private void DrawRecords(DeveloperGui gui)
    {
        for (var i = 0; i < logMessages.Count; i++)
        {
            // Compares the text with the message just before, not the level or source: A, A, B, A
            // is drawn as A, B, A.
            if (!isCollapseToggleSet || i == 0 || logMessages[i].Text != logMessages[i - 1].Text)
                DrawRecord(gui, logMessages[i]);
        }
    }

    private void DrawRecord(DeveloperGui gui, ILogMessage record) => gui.Row(() =>
    {
        gui.Space(ColumnSpacingWidth);
        gui.Text($"[{record.Level}]", ColumnLogLevelWidth);
        gui.Space(ColumnSpacingWidth);
        gui.Text($"[{record.SourceDescription}]", ColumnClassNameWidth);
        gui.Space(ColumnSpacingWidth);

        gui.Color = record.Level switch
        {
            > LogLevel.INFO => new Color(1, 0, 0),
            LogLevel.INFO => new Color(0, 1, 0),
            _ => Color.White,
        };
        // With the starting width this leaves 824 - 50 - 140 - 150 = 484 for the text.
        gui.Text(record.Text, logWindowShownRect.Width - ColumnLogLevelWidth - ColumnClassNameWidth - 150);
        // The colour stays set on the gui, so it is put back for what is drawn next.
        gui.Color = Color.White;
        gui.Space(20);
    });
}
