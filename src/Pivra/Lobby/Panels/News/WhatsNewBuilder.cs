/*
 * Builds the popup with the news and hands its panel the two page templates, the pager and the
 * entries of this version. The pages themselves are made later, when the panel is about to show:
 * one for the video if the loader knows it, then one for each entry.
 */
using Cardboard;
using Pivra;

namespace Halix;

public static class WhatsNewBuilder
{
    private static readonly Template PicturePage = new("News", BuildPicturePage);
    /// <summary>
    /// The tile may lie deeper here, as the panel searches the page's children for the VideoButton.
    /// </summary>
    private static readonly Template VideoPage = new("Video", home => home.Place().Place("Room").Inset(Sizes.Gap).VideoTile("Video"));

    /// <summary>A new version brings its own pictures, of 1200 × 520 pixels, their texts, and perhaps a video.</summary>
    public static WhatsNewPanel Build(World world)
    {
        var popup = world.PanelCanvas("News", CanvasOrder.Dialog).Popup("What's new", width: 660);
        popup.Dialog.Heading().Saying("WhatsNew.Title");
        // The pager takes the place of the dialog's own paper and answers; it also receives the
        // panel's OK action.
        popup.Dialog.Paper.Inactive();
        popup.Dialog.Answers.Inactive();
        var pager = popup.Dialog.Board.Place("Room").Sized(height: 388).Pager("Pager");

        return popup.Panel<WhatsNewPanel>(panel =>
        {
            (panel.ContentTransform, panel.PagingComponent, panel.WhatsNewTemplate, panel.VideoButtonContainer) = (popup.Content, pager, PicturePage, VideoPage);
            panel.VideoId = "dragon-roars";
            panel.News = [new(world.Sprite("News/Remixes"), "WhatsNew.Remixes"), new(world.Sprite("News/Sharing"), "WhatsNew.Sharing")];
        });
    }

    /// <summary>
    /// The panel fills the first Image and the first Label it finds in the page, so another one
    /// placed before these would get the content instead.
    /// </summary>
    private static void BuildPicturePage(EngineObject home)
    {
        var page = home.Place();
        page.Picture("Picture", sprite: null).Top(top: 12, width: 512, height: 222);
        page.Text("Text", "", Letters.Caption).Stretch(top: 238, bottom: 4, left: Sizes.Gap, right: Sizes.Gap);
    }
}
