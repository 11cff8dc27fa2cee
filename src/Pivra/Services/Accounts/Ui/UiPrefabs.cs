/*
 * Names the resource path of each screen's template and turns such a path into a live component.
 * The paths can be set one by one, and Make takes whichever it is given, loads the template,
 * instantiates it under the parent and returns the behaviour found in the copy.
 */
using Pivra;

namespace Kivo.Core.UI;

/// <summary>Where the templates of the services' own screens lie among the resources.</summary>
public sealed class UiPrefabs
{
    public string uiManager { get; set; } = "Kivo/Ui/UIManager";

    public string loginWindow { get; set; } = "Kivo/Ui/LoginWindow";

    public string settingsWindow { get; set; } = "Kivo/Ui/SettingsWindow";

    public string parentalGateWindow { get; set; } = "Kivo/Ui/ParentalGateWindow";

    public string productRegistrationWindow { get; set; } = "Kivo/Ui/ProductRegistrationWindow";

    public string productRegistrationWindowChina { get; set; } = "Kivo/Ui/ProductRegistrationWindowChina";

    public string startButton { get; set; } = "Kivo/Ui/StartButton";

    public string alertPopup { get; set; } = "Kivo/Ui/AlertPopup";

    public string parentalGatePage { get; set; } = "Kivo/Ui/ParentalGatePage";

    public string dialogPanel { get; set; } = "Kivo/Ui/DialogPanel";

    public string cadrelo { get; set; } = "Kivo/Ui/Cadrelo";

    /// <summary>
    /// One instance shared by its readers: setting a path on it changes that path for them all.
    /// </summary>
    internal static UiPrefabs Shipped { get; } = new();

    /// <summary>Makes a copy of a template, and finds its behaviour.</summary>
    internal static T Make<T>(string path, Transform? parent = null)
        where T : Component
    {
        var template = App.World.Resources.Load<Template>(path) ?? throw new InvalidOperationException($"There is no template \"{path}\": list it in ServicesBlueprints.");
        // Inactive objects are searched too, because a template may start switched off, as the
        // dialogs of ServicesKit.Question do.
        return App.World.Instantiate(template, parent).GetComponentInChildren<T>(withInactive: true)
            ?? throw new InvalidOperationException($"The template \"{path}\" has no {typeof(T).Name}.");
    }
}
