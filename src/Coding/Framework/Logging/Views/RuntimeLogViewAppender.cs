/*
 * Keeps up to 200 records as rows of a scrolling list and filters them by level, class name and
 * text. Print hands a record to MainThreadRecords, which calls Show at once or later from the loop
 * in WatchInput. OnCreated ties the controls to the shared filter, starts that loop on a separate
 * object and hides the view. LogViewToggle is the switch for visibility: keys, taps and fatal
 * records set it, and its event activates or deactivates the object.
 */
using System.Collections;
using Pivra;

namespace Kivo.Logger;

/// <summary>
/// A list over the whole app that shows the latest records, newest first. It comes up with left Ctrl and L, with five
/// quick taps, and by itself on a fatal record.
/// </summary>
internal sealed class RuntimeLogViewAppender : UiComponent, ILogAppender
{
    private const int MaxMessageAmount = 200;
    private const int TapsToOpen = 5;

    private readonly Queue<LogMessageView> messageViews = new(MaxMessageAmount);
    private readonly Filter filter = new();
    private readonly MainThreadRecords records;

    /// <summary>
    /// The thread that runs this constructor is the one on which records will be shown, so the
    /// component has to be created on the main thread.
    /// </summary>
    public RuntimeLogViewAppender() => records = new MainThreadRecords(Show);

    /// <summary>Makes a <see cref="LogMessageView"/>.</summary>
    [Authored]
    public Template MessageViewTemplate { get; set; } = null!;

    [Authored]
    public DropDown LogLevelDropDown { get; set; } = null!;

    [Authored]
    public InputField ContextInputField { get; set; } = null!;

    [Authored]
    public InputField ContentInputField { get; set; } = null!;

    [Authored]
    public Toggle SourceToggle { get; set; } = null!;

    [Authored]
    public Toggle LogViewToggle { get; set; } = null!;

    [Authored]
    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>Not applied: its own drop-down decides what shows.</summary>
    public LogLevel LevelFilter { get; set; }

    public void Print(ILogMessage message) => records.Add(message);

    protected override void OnCreated()
    {
        filter.LogLevel = LogManager.RootLevel;
        LogLevelDropDown.Options = Enum.GetNames<LogLevel>();
        // The position in the drop-down doubles as the level's value, here and in the handler
        // below, so LogLevel has to number its members from 0 without gaps.
        LogLevelDropDown.SetWithoutEvent((int)filter.LogLevel);
        // The chosen level also becomes the root level of LogManager, so the choice reaches beyond
        // this list.
        LogLevelDropDown.ValueChanged += level => Refilter(() => LogManager.RootLevel = filter.LogLevel = (LogLevel)level);
        ContextInputField.TextChanged += text => Refilter(() => filter.Context = text);
        ContentInputField.TextChanged += text => Refilter(() => filter.Content = text);
        SourceToggle.SetWithoutEvent(false);
        SourceToggle.ValueChanged += isOn => Refilter(() => filter.ShowSource = isOn);

        var inputWatch = World.CreateObject("LogViewInputWatch");
        inputWatch.KeepAcrossScenes();
        inputWatch.AddComponent<InputWatch>().StartRoutine(WatchInput());

        LogViewToggle.SetWithoutEvent(false);
        LogViewToggle.ValueChanged += Object.SetActive;
        // SetWithoutEvent above raised no event, so the object has to be hidden by hand to match
        // the toggle.
        Object.SetActive(false);
    }

    private void Show(ILogMessage record)
    {
        // The queue runs from the oldest row to the newest. Once it holds 200, record 201 takes
        // over the row of record 1, which SetContent moves to the top and the last line puts at
        // the queue's end.
        var view = messageViews.Count < MaxMessageAmount
            ? World.Instantiate(MessageViewTemplate, ScrollRect.Content).GetComponent<LogMessageView>()!
            : messageViews.Dequeue();
        view.SetContent(record);
        view.Apply(filter);
        if (record.Level == LogLevel.FATAL)
            LogViewToggle.IsOn = true;
        messageViews.Enqueue(view);
    }

    /// <summary>
    /// Makes the change first, then applies the filter to the rows. Rows that it rejects are just
    /// inactive: they still count towards the 200 and come back when the filter is loosened.
    /// </summary>
    private void Refilter(Action change)
    {
        change();
        foreach (var view in messageViews)
            view.Apply(filter);
    }

    /// <summary>Runs on an object of its own, since this one is inactive while the view is hidden.</summary>
    private IEnumerator WatchInput()
    {
        while (true)
        {
            records.ShowWaiting();
            var input = World.Input;
            if (input.Keyboard.IsHeld(KeyCode.LeftControl) && input.Keyboard.WentDown(KeyCode.L))
                LogViewToggle.IsOn = !LogViewToggle.IsOn;
            // Looks at the first touch alone and matches nothing when there is none. It switches
            // on instead of toggling, so that later frames with the same tap count don't close the
            // view again.
            if (input.TouchScreen.Touches is [{ TapCount: >= TapsToOpen }, ..])
                LogViewToggle.IsOn = true;
            yield return Pause.NextFrame;
        }
    }

    public static class Factory
    {
        public static ILogAppender Create()
        {
            var world = App.World;
            // Adds an event system for the controls if the world has none, and leaves an existing
            // one alone.
            if (world.FindComponent<EventSystem>() is null)
            {
                world.Log.Warning("EventSystem Missing. Adding default event system to scene.");
                var events = world.CreateObject("LoggerEventSystem");
                events.KeepAcrossScenes();
                events.AddComponent<EventSystem>();
            }

            // The path contains the class's name, so renaming the class means renaming the
            // template in the resources too.
            var template = world.Resources.Load<Template>("Logging/" + nameof(RuntimeLogViewAppender))
                ?? throw new InvalidOperationException("The log view's template is missing: load the app's resources with AppResources.");
            var view = world.Instantiate(template);
            view.KeepAcrossScenes();
            return view.GetComponent<RuntimeLogViewAppender>()!;
        }
    }

    private sealed class InputWatch : Component;
}
