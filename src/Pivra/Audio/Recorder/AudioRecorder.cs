using Pivra;

namespace Programming;

/// <summary>Opens and closes the one recording dialog.</summary>
public abstract class AudioRecorder
{
    private static readonly ClassWide<AudioRecorder?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static AudioRecorder? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void CloseAudioRecorder(bool ignoreOnDialogClosedCallback, bool forceClose);
}
