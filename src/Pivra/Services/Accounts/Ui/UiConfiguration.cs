namespace Kivo.Core.UI;

/// <summary>Which of the services' own screens exist.</summary>
public sealed class UiConfiguration
{
    public bool useLoginElement { get; set; }

    public bool useFriendsListElement { get; set; }

    public bool useSettingsElement { get; set; }

    public bool useRewardsElement { get; set; }

    public bool useProductRegistrationUi { get; set; }

    public bool useTrackingService { get; set; } = true;
}
