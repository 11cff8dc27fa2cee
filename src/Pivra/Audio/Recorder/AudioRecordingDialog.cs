using Pivra;

namespace Programming;

/// <summary>Where a sound is recorded, cropped and filtered.</summary>
public abstract class AudioRecordingDialog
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

    public static event Action<bool>? OnStopRecording
    {
        add => Stopped.Value += value;
        remove => Stopped.Value -= value;
    }
}
