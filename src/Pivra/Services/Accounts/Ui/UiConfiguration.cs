/*
 * Holds switches that all start on; UIManager.Init reads those for login and settings once, and
 * makes no window for one that is off.
 */
namespace Kivo.Core.UI;

/// <summary>Which of the services' own screens exist.</summary>
public sealed class UiConfiguration
{
    public bool useLoginElement { get; set; } = true;

    public bool useFriendsListElement { get; set; } = true;

    public bool useSettingsElement { get; set; } = true;

    public bool useRewardsElement { get; set; } = true;

    public bool useProductRegistrationUi { get; set; } = true;

    public bool useTrackingService { get; set; } = true;
}
