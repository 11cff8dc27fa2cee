namespace Programming;

/// <summary>The recording dialog as the host sees it.</summary>
public interface IAudioRecordingDialog
{
    event Action? OnAudioRecordingDialogClosed;

    /// <summary>Tells where on the screen its buttons are, by their names.</summary>
    event Action<IReadOnlyDictionary<string, Rect>>? OnAudioRecordingDialogOpened;

    event Action? OnAudioRecordingDialogStartsRecording;

    /// <summary>True when the user has stopped it before the time was up.</summary>
    event Action<bool>? OnAudioRecordingDialogStopsRecording;

    void CloseAudioRecordingDialog();
}
