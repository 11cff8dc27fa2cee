/*
 * Declares what the settings must offer: their setup, opening them, and opening the policy panel
 * directly.
 */
namespace Kivo.Core.UI;

/// <summary>Holds the settings' screens.</summary>
public abstract class SettingsWindow : Component
{
    public abstract void Init(UIManager uiManager, UiConfiguration uiConfiguration);

    public abstract void Open();

    public abstract void OpenPolicyPanel();
}
