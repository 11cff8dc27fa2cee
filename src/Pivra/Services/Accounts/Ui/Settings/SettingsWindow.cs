namespace Kivo.Core.UI;

/// <summary>Holds the settings' screens. It shows nothing itself.</summary>
public sealed class SettingsWindow : Component
{
    [Authored]
    public SafeAreaElement[] SafeAreaElements { get; set; } = [];

    [Authored]
    public SettingsPanel SettingsPanel { get; set; } = null!;

    [Authored]
    public PolicyPanel PolicyPanel { get; set; } = null!;

    public void Init(UIManager uiManager)
    {
        foreach (var element in SafeAreaElements)
            element.Init(uiManager.CanvasSafeAreaHelper);
        SettingsPanel.SetContext(uiManager);
        PolicyPanel.SetContext(uiManager);
    }

    public void Open()
    {
        Object.SetActive(true);
        SettingsPanel.Open();
    }

    public void OpenPolicyPanel()
    {
        Object.SetActive(true);
        PolicyPanel.Open();
    }

    public void Close() => Object.SetActive(false);

    protected override void OnCreated() => SettingsPanel.OnCloseEvent += OnSettingsPanelClosed;

    /// <summary>A slow logout closes the panel below whatever was opened meanwhile, and that must stay in sight.</summary>
    private void OnSettingsPanelClosed()
    {
        if (!PolicyPanel.Object.ActiveSelf && !SettingsPanel.Object.ActiveSelf)
            Close();
    }
}
