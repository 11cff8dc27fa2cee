/*
 * Sends a click to the window's badges page, once Init has run.
 */
namespace Kivo.Core.UI;

public sealed class BadgesUiTab : UiTab
{
    protected override void OnButtonClicked() => LoginWindow?.ShowBadgesFragment();
}
