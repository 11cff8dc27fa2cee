/*
 * Shows one reward in a tile that is used again for others. SetData blanks the tile and starts
 * Load, which fetches the picture and fills in title and image together. A click passes the reward
 * and the current picture to the callback that SetData was given.
 */
using Kivo.Core.Promises;
using Kivo.Logger;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>One badge, beside its button. It is blank until its picture has come.</summary>
public sealed class BadgeItem : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<BadgeItem>();

    private RewardModel? shown;
    private Action<RewardModel, Sprite?>? showDetails;

    [Authored]
    public Image BadgeImage { get; set; } = null!;

    [Authored]
    public Label Title { get; set; } = null!;

    /// <summary>Of the title, once the badge is earned.</summary>
    [Authored]
    public Color COLOR_ENABLED { get; set; }

    [Authored]
    public Color COLOR_DISABLED { get; set; }

    public void SetData(RewardModel reward, Action<RewardModel, Sprite?>? showDetailsAction)
    {
        (shown, showDetails, Title.Text) = (reward, showDetailsAction, "");
        BadgeImage.ShowOrHide(null);
        // Load runs on after SetData returns. If it fails, the error is logged and the tile stays
        // blank.
        Load(reward).Catch(error => Logger.Error("Exception : " + error.Message)).Done();
    }

    public void ShowDetails() => showDetails?.Invoke(shown!, BadgeImage.Sprite);

    protected override void OnCreated() => GetComponent<Button>()!.Clicked += ShowDetails;

    private async Promise Load(RewardModel reward)
    {
        var services = KivoRoot.Instance!;
        // Earned and unearned badges have different pictures, both relative to BasePath.
        var address = services.rewardsService.BasePath + (reward.rewarded ? reward.rewardData?.iconUrl : reward.rewardData?.inactiveIconUrl);
        var sprite = await services.SpriteCache.GetCachedSprite(address) ?? throw new InvalidDataException("There is no picture at " + address);
        // While the picture was loading, the tile may have been destroyed or given another reward.
        // The late answer must not overwrite the newer one.
        if (!this.IsAlive() || !ReferenceEquals(reward, shown))
            return;

        (Title.Text, Title.Color) = (reward.rewardData?.title ?? "", reward.rewarded ? COLOR_ENABLED : COLOR_DISABLED);
        BadgeImage.ShowOrHide(sprite);
    }
}
