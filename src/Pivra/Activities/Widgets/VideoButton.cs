using System.Numerics;
using Tovmark.Kivo.CoreSDK;
using static Tovmark.Kivo.CoreSDK.VideoController;

namespace Halix;

/// <summary>Shows a video's preview, and plays the video when it is tapped.</summary>
public sealed class VideoButton : ButtonBehaviour, PoolableObject
{
    public Action? onVideoButtonClicked;

    /// <summary>Raised as soon as the video has been started. Its end is told by the <see cref="VideoController"/>.</summary>
    public Action? onVideoCompleted;

    private VideoItemRepresentation? videoItemRepresentation;
    private bool videoPlaying;

    [Authored]
    public Image? PreviewImage { get; set; }

    [Authored]
    public AspectFitter? AspectRatioFitter { get; set; }

    public string? VideoID => videoItemRepresentation?.VideoItem?.Video?.Id;

    private float PreviewRatio => PreviewImage?.Sprite is { Part: var part } ? part.Width / part.Height : 1;

    public bool IsAvailable() => !Object.ActiveSelf;

    public void Activate() => Object.SetActive(true);

    public void Deactivate() => Object.SetActive(false);

    public void Setup(PivraVideoLoader.VideoInfo info)
    {
        videoItemRepresentation = info.videoItemRepresentation;
        SetPreview(info.thumbnail);
    }

    public void SetPreview(Sprite picture)
    {
        if (PreviewImage is null)
            return;

        PreviewImage.Sprite = picture;
        AspectRatioFitter?.Ratio = PreviewRatio;
    }

    public void SetSizeDeltaFromWidth(float width)
    {
        AspectRatioFitter?.Enabled = false;
        Object.Place().SizeDelta = new Vector2(width, width / PreviewRatio);
        this.AtLeast(height: width / PreviewRatio);
    }

    public override void OnClicked()
    {
        if (videoPlaying)
            return;

        videoPlaying = true;
        base.OnClicked();
        onVideoButtonClicked?.Invoke();
        PlayVideoWithoutAnimation();
    }

    public void PlayVideoWithoutAnimation()
    {
        videoPlaying = true;
        onPlayStateChanged -= OnPlayStateChanged;
        onPlayStateChanged += OnPlayStateChanged;
        PlayMovieThroughStreaming(videoItemRepresentation);
        onVideoCompleted?.Invoke();
    }

    public void OnVideoCompleted()
    {
        videoPlaying = false;
        onVideoCompleted?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        onPlayStateChanged -= OnPlayStateChanged;
    }

    /// <summary>There is one player, and it may go on playing after an error.</summary>
    private void OnPlayStateChanged(string videoId, EPlayState state) => videoPlaying = state is EPlayState.Downloading or EPlayState.Playing;
}
