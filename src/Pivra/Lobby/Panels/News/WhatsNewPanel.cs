using System.Collections;
using System.Numerics;
using Pivra;

namespace Halix;

/// <summary>The news of this version of the app, page by page, once.</summary>
public sealed class WhatsNewPanel : UIPanel
{
    /// <summary>Laid out for a phone, and scaled down elsewhere.</summary>
    [Authored]
    public Transform ContentTransform { get; set; } = null!;

    /// <summary>A page for each.</summary>
    [Authored]
    public List<NewsItem> News { get; set; } = [];

    /// <summary>A page with an image and a label.</summary>
    [Authored]
    public Template WhatsNewTemplate { get; set; } = null!;

    /// <summary>Of a promoted video for the first page, if the loader knows it; empty for none.</summary>
    [Authored]
    public string VideoId { get; set; } = "";

    /// <summary>A page with a <see cref="VideoButton"/>.</summary>
    [Authored]
    public Template VideoButtonContainer { get; set; } = null!;

    [Authored]
    public PagingComponent PagingComponent { get; set; } = null!;

    public bool HasContent() => VideoId.Length > 0 || News.Count > 0;

    public void OnOkClicked()
    {
        Hide(immediate: false);
        Prefs.SetWhatsNewShown();
    }

    public void UpdateWhatsNewItems()
    {
        PagingComponent.ClearContent();
        if (VideoId.Length > 0 && PivraVideoLoader.Instance?.GetVideo(VideoId) is { } video)
            AddPage(VideoButtonContainer).GetComponentInChildren<VideoButton>()!.Setup(video);

        foreach (var (picture, textKey) in News)
        {
            var page = AddPage(WhatsNewTemplate);
            page.GetComponentInChildren<Image>()!.Sprite = picture;
            page.GetComponentInChildren<Label>()!.Saying(textKey);
        }

        PagingComponent.ChangePage(0);
    }

    protected override void DoSetup() => PagingComponent.Setup(OnOkClicked);

    protected override IEnumerator DoPreShow(bool immediate)
    {
        LobbyCameraController.Cover(this);
        UpdateWhatsNewItems();
        ContentTransform.LocalScale = new Vector3(UIUtilities.GetUIScale(ZIBHub.Instance?.IsPhone ?? false), 1);
        yield break;
    }

    protected override IEnumerator DoPostShow(bool immediate)
    {
        Analytics.Instance?.TrackWhatsNewPanelOpened();
        yield break;
    }

    protected override IEnumerator DoPostHide()
    {
        LobbyCameraController.Uncover(this);
        yield break;
    }

    private EngineObject AddPage(Template template)
    {
        var page = World.Instantiate(template, PagingComponent.Transform);
        PagingComponent.AddContent(page.Transform);
        return page;
    }

    /// <param name="TextKey">The words stand beside the picture, so that they can be translated.</param>
    public readonly record struct NewsItem(Sprite Picture, string TextKey);
}
