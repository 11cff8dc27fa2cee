/*
 * Fills one large view from a reward and the picture its caller already holds, so nothing is
 * loaded here. BadgesFragment listens to CloseButton and hides the view again.
 */
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>One badge in large, and how it was earned or can be.</summary>
public sealed class BadgeDetails : Component
{
    [Authored]
    public Image BadgeImage { get; set; } = null!;

    [Authored]
    public Label Title { get; set; } = null!;

    [Authored]
    public Label UnlockText { get; set; } = null!;

    [Authored]
    public Label Description { get; set; } = null!;

    [Authored]
    public Button CloseButton { get; set; } = null!;

    public void Show(RewardModel reward, Sprite? picture)
    {
        Object.SetActive(true);
        BadgeImage.ShowOrHide(picture);
        var words = reward.rewardData;
        Title.Text = words?.title ?? "";
        // An earned badge shows howYouGotIt, an unearned one howToGetIt. Without rewardData the
        // label is empty.
        UnlockText.Text = (reward.rewarded ? words?.howYouGotIt : words?.howToGetIt) ?? "";
        Description.Text = words?.description ?? "";
    }
}
