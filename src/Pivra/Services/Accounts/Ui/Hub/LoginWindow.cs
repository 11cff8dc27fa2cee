/*
 * Declares what the account window must offer: its setup and a user search that opens with a given
 * text.
 */
namespace Kivo.Core.UI;

/// <summary>The account window.</summary>
public abstract class LoginWindow : UiStackableElement
{
    public abstract void Init(UIManager uiManager, UiConfiguration uiConfiguration);

    public abstract void OpenUserSearch(string searchText);
}
