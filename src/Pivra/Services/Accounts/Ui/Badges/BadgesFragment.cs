/*
 * Opens on a cleared page, asks the rewards service for the user's badges and lays them out in
 * rows. Open calls Reset and then Load, whose answer goes through Show to AddRows and AddBadge.
 * Rows and badges come from two pools, and the lists of those in use let Reset clear them. A click
 * on a badge swaps the list for the details view, and its close button swaps them back.
 */
using Kivo.Core.Localization;
using Kivo.Core.Promises;
using Kivo.Core.UI.Cadrelo;
using Kivo.Logger;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>Every badge of this app, and below them those that the user has earned in others.</summary>
public sealed class BadgesFragment : UiFragment
{
    public const int HORIZONTAL_GROUP_SIZE_PORTRAIT = 3;
    public const int HORIZONTAL_GROUP_SIZE_LANDSCAPE = 5;

    private static readonly ILog Logger = LogManager.GetLogger<BadgesFragment>();

    private readonly List<BadgeItem> badges = [];
    private readonly List<RectTransform> rows = [];
    private ObjectPool<BadgeItem> badgePool = null!;
    private ObjectPool<RectTransform> rowPool = null!;

    /// <summary>The login for which a request is under way. Another user neither waits for that nor sees its answer.</summary>
    private int? loadingFor;

    [Authored]
    public Template BadgeTemplate { get; set; } = null!;

    [Authored]
    public Template RowTemplate { get; set; } = null!;

    [Authored]
    public EngineObject NoRewardsView { get; set; } = null!;

    [Authored]
    public RectTransform ExperienceContent { get; set; } = null!;

    [Authored]
    public EngineObject Separator { get; set; } = null!;

    [Authored]
    public BadgeDetails Details { get; set; } = null!;

    /// <summary>Where badges wait that aren't shown.</summary>
    [Authored]
    public Transform SpareBadges { get; set; } = null!;

    private static KivoRoot Services => KivoRoot.Instance!;

    /// <summary>
    /// Made at first use, since a field initializer can't refer to this.
    /// </summary>
    private LoadingScreen Loading => field ??= new(this);

    public override void Open()
    {
        base.Open();
        Reset();
        // With a request already under way for the same login, no second one is sent. Its answer
        // fills the page that was just reset.
        if (loadingFor != Services.session.LoginNumber)
            Loading.During(Load).Done();
    }

    public void ShowDetails(RewardModel data, Sprite? spr)
    {
        ExperienceContent.Object.SetActive(false);
        Details.Show(data, spr);
    }

    public void CloseDetailsContent()
    {
        // Without this check, a call while the details are closed would switch on a list that
        // Reset or Show has hidden.
        if (!Details.Object.ActiveSelf)
            return;

        Details.Object.SetActive(false);
        ExperienceContent.Object.SetActive(true);
    }

    protected override void OnCreated()
    {
        badgePool = new(BadgeTemplate, SpareBadges, initialSize: 1);
        rowPool = new(RowTemplate, ExperienceContent, initialSize: 1);
        Details.CloseButton.Clicked += CloseDetailsContent;
    }

    private void Reset()
    {
        foreach (var badge in badges)
        {
            badge.Object.SetActive(false);
            // Badges leave their rows, because a row may next be filled with other badges or a
            // different number of them.
            badge.Transform.SetParent(SpareBadges, keepWorldPlacement: false);
        }

        badges.Clear();
        rows.ForEach(row => row.Object.SetActive(false));
        rows.Clear();
        foreach (var view in new[] { ExperienceContent.Object, Separator, Details.Object, NoRewardsView })
            view.SetActive(false);
    }

    private async Promise Load()
    {
        var login = loadingFor = Services.session.LoginNumber;
        var response = await Ask().OrNone(error => Logger.Error(error.Message));
        // If another login has started its own request meanwhile, loadingFor holds that number and
        // this answer is dropped.
        if (!this.IsAlive() || loadingFor != login)
            return;

        loadingFor = null;
        // A failed request has been logged by now and counts as an empty list, so the user sees
        // NoRewardsView.
        Show(response?.data ?? []);

        // Without an endpoint the service throws at the call, which is a failure like any here.
        static async Promise<RewardsResponse?> Ask() => await Services.rewardsService.GetRewards(LocalizationManager.Instance!.CurrentLocale.DisplayName, timeStamp: "");
    }

    /// <summary>
    /// Own badges appear whether earned or not, those of other experiences only when earned. With
    /// four own and two earned elsewhere, portrait gives rows of 3 and 1, the separator, then a row
    /// of 2.
    /// </summary>
    private void Show(RewardModel[] all)
    {
        var experience = Services.configurationManager.applicationConfiguration.Experience;
        var own = Array.FindAll(all, reward => reward.experience == experience);
        var others = Array.FindAll(all, reward => reward.experience != experience && reward.rewarded);

        AddRows(own);
        Separator.SetActive(own.Length > 0 && others.Length > 0);
        // Reused rows keep their old place among the siblings. Moving each row, and the separator
        // between the two groups, to the end as it is added restores the order.
        Separator.Transform.SetAsLastSibling();
        AddRows(others);
        // Both views depend on badges.Count, so this has to follow both calls of AddRows.
        ExperienceContent.Object.SetActive(badges.Count > 0);
        NoRewardsView.SetActive(badges.Count == 0);
    }

    private void AddRows(RewardModel[] rewards)
    {
        var rowSize = World.Rotation.Orientation == ScreenOrientation.Portrait ? HORIZONTAL_GROUP_SIZE_PORTRAIT : HORIZONTAL_GROUP_SIZE_LANDSCAPE;
        // The last row takes what is left: seven rewards make 3, 3 and 1 in portrait, 5 and 2 in
        // landscape. The orientation is read only here, when rows are built.
        foreach (var group in rewards.Chunk(rowSize))
        {
            var row = rowPool.GetFirstAvailable();
            row.Object.SetActive(true);
            row.SetAsLastSibling();
            rows.Add(row);
            foreach (var reward in group)
                AddBadge(row, reward);
        }
    }

    private void AddBadge(RectTransform row, RewardModel reward)
    {
        var badge = badgePool.GetFirstAvailable();
        badge.Transform.SetParent(row, keepWorldPlacement: false);
        badge.Object.SetActive(true);
        badge.SetData(reward, ShowDetails);
        badges.Add(badge);
    }
}
