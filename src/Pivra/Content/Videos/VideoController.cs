using Kivo.Logger;
using Pivra;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>Tells how the playing of a video goes. No movie player stands behind it, so every play fails.</summary>
public sealed class VideoController : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<VideoController>();
    private static readonly ClassWide<Action<string, EPlayState>?> Listeners = new();
    private static readonly ClassWide<string> LastError = new(() => "");

    /// <summary>Tells the video's id too.</summary>
    public static event Action<string, EPlayState>? onPlayStateChanged
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public enum EPlayState
    {
        Downloading = 0,
        Playing = 1,
        Stopped = 2,
        Error = 3,
    }

    /// <summary>Why the last play has failed; else empty.</summary>
    public static string Error => LastError.Value;

    public static void PlayMovieThroughStreaming(VideoItemRepresentation? video)
    {
        LastError.Value = "Missing video player instance";
        SetState(video?.PromotedItem?.Id ?? "Unknown", EPlayState.Error);
        Logger.Error(Error);
    }

    public static void SetState(string videoId, EPlayState state)
    {
        if (state != EPlayState.Error)
            LastError.Value = "";
        Listeners.Value?.Invoke(videoId, state);
    }
}
