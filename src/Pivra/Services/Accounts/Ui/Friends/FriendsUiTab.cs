/*
 * Asks LoginWindow for the friends screen on a click, and does nothing while that is null.
 */
namespace Kivo.Core.UI;

public sealed class FriendsUiTab : UiTab
{
    protected override void OnButtonClicked() => LoginWindow?.ShowFriendsFragment();
}
