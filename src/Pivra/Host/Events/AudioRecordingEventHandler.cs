using Programming;

namespace Halix;

/// <summary>Tells the app what happens in the recording dialog.</summary>
public sealed class AudioRecordingEventHandler : IBaseEventHandler
{
    public event Action? onAudioRecordingDialogClosed;

    /// <inheritdoc cref="IAudioRecordingDialog.OnAudioRecordingDialogOpened"/>
    public event Action<IReadOnlyDictionary<string, Rect>>? onAudioRecordingDialogOpened;

    public event Action? onAudioRecordingDialogStartsRecording;

    /// <inheritdoc cref="IAudioRecordingDialog.OnAudioRecordingDialogStopsRecording"/>
    public event Action<bool>? onAudioRecordingDialogStopsRecording;

    public void OnZIBInitialized(IZIBInterface zibInterface)
    {
        var dialog = (IAudioRecordingDialog)zibInterface;
        dialog.OnAudioRecordingDialogClosed += OnClosed;
        dialog.OnAudioRecordingDialogOpened += OnOpened;
        dialog.OnAudioRecordingDialogStartsRecording += OnStarted;
        dialog.OnAudioRecordingDialogStopsRecording += OnStopped;
    }

    public void OnCodingComponentDisposed(IZIBInterface zibInterface)
    {
        var dialog = (IAudioRecordingDialog)zibInterface;
        dialog.OnAudioRecordingDialogClosed -= OnClosed;
        dialog.OnAudioRecordingDialogOpened -= OnOpened;
        dialog.OnAudioRecordingDialogStartsRecording -= OnStarted;
        dialog.OnAudioRecordingDialogStopsRecording -= OnStopped;
    }

    private void OnClosed() => onAudioRecordingDialogClosed?.Invoke();

    private void OnOpened(IReadOnlyDictionary<string, Rect> buttons) => onAudioRecordingDialogOpened?.Invoke(buttons);

    private void OnStarted() => onAudioRecordingDialogStartsRecording?.Invoke();

    private void OnStopped(bool byUser) => onAudioRecordingDialogStopsRecording?.Invoke(byUser);
}
