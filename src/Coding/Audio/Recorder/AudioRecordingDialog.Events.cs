using Pivra;

namespace Programming;

/// <summary>What the host hears of any dialog.</summary>
public sealed partial class AudioRecordingDialog
{
    private static readonly ClassWide<Action?> Closed = new();
    private static readonly ClassWide<Action<IReadOnlyDictionary<string, Rect>>?> Opened = new();
    private static readonly ClassWide<Action?> Started = new();
    private static readonly ClassWide<Action<bool>?> Stopped = new();

    public static event Action? OnAudioDialogClosed
    {
        add => Closed.Value += value;
        remove => Closed.Value -= value;
    }

    /// <summary>Told where its buttons are, by name, in pixels from the upper left.</summary>
    public static event Action<IReadOnlyDictionary<string, Rect>>? OnAudioDialogOpened
    {
        add => Opened.Value += value;
        remove => Opened.Value -= value;
    }

    public static event Action? OnStartRecording
    {
        add => Started.Value += value;
        remove => Started.Value -= value;
    }

    /// <summary>Told whether the user has stopped it.</summary>
    public static event Action<bool>? OnStopRecording
    {
        add => Stopped.Value += value;
        remove => Stopped.Value -= value;
    }
}
