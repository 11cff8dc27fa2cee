/*
 * Plays one video in a routine and reports its progress as states to listeners.
 * PlayMovieThroughStreaming finds the live controller and starts Play on it, which reports
 * Downloading, asks VideoUtility for the url, reports Playing, waits for the player and ends with
 * Stopped or an error. States go out through SetState, failures by way of Fail, which first stores
 * the error text. Listeners and error text are static, so they don't hang on a single controller.
 */
using System.Collections;
using Halix;
using Kivo.Logger;
using Pivra;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>Plays videos over the whole screen, and tells how that goes.</summary>
public sealed class VideoController : Component
{
    private const string PlayWarning = "Video play (streaming -> url): ";

    private static readonly ILog Logger = LogManager.GetLogger<VideoController>();
    private static readonly ClassWide<Action<string, EPlayState>?> Listeners = new();
    private static readonly ClassWide<string> LastError = new(() => "");
    /// <summary>
    /// The controller found last; Instance searches the world again once this one is no longer
    /// alive.
    /// </summary>
    private static readonly ClassWide<VideoController?> Found = new();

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

    /// <summary>None while no loaded scene holds one.</summary>
    public static VideoController? Instance => Found.Value.IsAlive() ? Found.Value : Found.Value = App.World.FindComponent<VideoController>();

    [Authored] public Color BackgroundColor { get; set; } = Color.Black;
    [Authored] public MovieControls FullScreenControlMode { get; set; } = MovieControls.Minimal;
    [Authored] public MovieScaling FullScreenScalingMode { get; set; } = MovieScaling.AspectFit;

    /// <summary>Returns at once. The last state that it reports is either stopped or an error.</summary>
    public static void PlayMovieThroughStreaming(VideoItemRepresentation? video)
    {
        if (Instance is { } controller)
            controller.StartRoutine(controller.Play(video));
        else
            Logger.Error(Fail(video, "Missing video player instance"));
    }

    public static void SetState(string videoId, EPlayState state)
    {
        // A state other than Error wipes the text of an earlier failure, so Error only speaks of
        // the latest play.
        if (state != EPlayState.Error)
            LastError.Value = "";
        Listeners.Value?.Invoke(videoId, state);
    }

    protected override void OnCreated()
    {
        // Instance may find this very controller or an older one. Only a later one is destroyed,
        // with its whole object; the first is kept across scenes if it has no parent.
        if (Instance is { } first && first != this)
            World.Destroy(Object);
        else if (Transform.Parent is null)
            Object.KeepAcrossScenes();
    }

    private static string IdOf(VideoItemRepresentation? video) => video?.PromotedItem?.Id ?? "Unknown";

    /// <summary>
    /// Returns the text so that callers can log it in the same statement; listeners therefore hear
    /// of the failure before the log does.
    /// </summary>
    private static string Fail(VideoItemRepresentation? video, string error)
    {
        // Has to come before SetState, so that a listener can read Error while it handles the
        // call.
        LastError.Value = error;
        SetState(IdOf(video), EPlayState.Error);
        return error;
    }

    private IEnumerator Play(VideoItemRepresentation? video)
    {
        if (video is null)
        {
            Logger.Warn(PlayWarning + Fail(video, "Representation is null"));
            yield break;
        }

        SetState(IdOf(video), EPlayState.Downloading);
        var url = VideoUtility.GetVideoUrl(video);
        if (url.Length == 0)
        {
            Logger.Error(Fail(video, "Url is null or empty for representation " + video));
            yield break;
        }

        // A missing title is told as an error but doesn't end the routine: Playing follows and
        // empties Error again.
        if (string.IsNullOrEmpty(video.VideoItem?.Video?.Title))
            Logger.Warn(PlayWarning + Fail(video, "Video name is null or empty"));

        SetState(IdOf(video), EPlayState.Playing);
        // Taken before the player starts, for the analytics event that is logged only when the
        // play ends without an error.
        var startTime = World.Clock.RealTime;
        Logger.Info("Playing video from url: " + url);
        var player = MoviePlayer.Play(World, url, BackgroundColor, FullScreenControlMode, FullScreenScalingMode);
        yield return player;
        if (player.Error is { } error)
        {
            Logger.Warn(PlayWarning + Fail(video, error));
            yield break;
        }

        Analytics.Instance?.LogVideoPlayedAnalyticsEvent(startTime, video, url);
        SetState(IdOf(video), EPlayState.Stopped);
    }
}
