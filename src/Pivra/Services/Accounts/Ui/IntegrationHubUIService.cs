/*
 * Gives the app one way to the start button and to the UIManager behind the screens. Calls that
 * show something create what is missing, through MakeButton or Manager. Calls that hide, destroy
 * or look up use only what is alive, so nothing is loaded just to be closed. The manager gets
 * RaiseOpen and RaiseClosed with each opening of the hub, the friends or the policy panel, and
 * these raise the two events.
 */
using Kivo.Core.Configuration;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>Makes the start button and the screens' manager when they are first needed, and anew after they were destroyed.</summary>
public sealed class IntegrationHubUIService(UiConfiguration uiConfiguration, UiPrefabs uiPrefabs, CoreConfiguration coreConfiguration) : IIntegrationHubUIService
{
    public event Action? WindowOpen;

    public event Action? WindowClosed;

    /// <summary>
    /// One switch that is on is enough to make this false.
    /// </summary>
    public bool UI_DISABLED =>
        uiConfiguration is { useFriendsListElement: false, useLoginElement: false, useRewardsElement: false, useSettingsElement: false, useTrackingService: false };

    /// <summary>
    /// A button that was destroyed from elsewhere reads as null here, so ShowButton makes a new one
    /// and the other calls skip it. LoadedManager works the same way.
    /// </summary>
    private StartButton? StartButton { get => field.IsAlive() ? field : null; set; }

    private UIManager? LoadedManager { get => field.IsAlive() ? field : null; set; }

    private UIManager Manager => LoadedManager ??= LoadManager();

    public void ShowButton() => (StartButton ??= MakeButton()).Show();

    public void HideButton() => StartButton?.Hide();

    public void DestroyButton()
    {
        StartButton?.World.Destroy(StartButton.Object);
        StartButton = null;
    }

    public Button? GetStartButton() => StartButton?.Button;

    public void SetButtonIdle(bool value) => StartButton?.SetButtonIdle(value);

    public void ShowWindow() => Manager.Show(RaiseOpen, RaiseClosed);

    public void HideWindow() => LoadedManager?.Close();

    public void DestroyWindow()
    {
        var manager = LoadedManager;
        // Cleared before the closing, so that a listener to WindowClosed who opens a window again
        // gets a new manager and not the one about to be destroyed.
        LoadedManager = null;
        manager?.Close();
        manager?.World.Destroy(manager.Object);
    }

    public void OpenFriendsWindow(string searchText) => Manager.OpenFriendsFragment(RaiseOpen, RaiseClosed, searchText);

    public void OpenPolicyPanel() => Manager.OpenPolicyPanel(RaiseOpen, RaiseClosed);

    public void ShowParentalGate(Action<Result>? resultCallback) => Manager.ShowParentalGate(resultCallback);

    public void ShowProductRegistrationWindow(Action<ProductValidationModel>? OnRegisterCompleted, Action? OnRegisterFailed) =>
        Manager.ShowProductRegistrationWindow(OnRegisterCompleted, OnRegisterFailed);

    public void ShowProductRegistrationWindowChina(string appGUID, Action<ProductInfoModel>? OnRegisterCompleted, Action? OnRegisterFailed) =>
        Manager.ShowProductRegistrationWindowChina(appGUID, OnRegisterCompleted, OnRegisterFailed);

    /// <summary>
    /// Looks up the listeners only when it is raised, so those who subscribe after the window was
    /// asked for are called too.
    /// </summary>
    private void RaiseOpen() => WindowOpen?.Invoke();

    private void RaiseClosed() => WindowClosed?.Invoke();

    private UIManager LoadManager()
    {
        var manager = UiPrefabs.Make<UIManager>(uiPrefabs.uiManager);
        // Runs before LoadedManager is set, so if it throws, the next call starts with a new
        // manager.
        manager.Init(uiConfiguration, uiPrefabs);
        return manager;
    }

    private StartButton MakeButton()
    {
        var button = UiPrefabs.Make<StartButton>(uiPrefabs.startButton);
        // Otherwise the button would go away with the scene in which it was made.
        button.Object.KeepAcrossScenes();
        button.Button.Clicked += ShowWindow;
        button.Init(coreConfiguration);
        return button;
    }
}
