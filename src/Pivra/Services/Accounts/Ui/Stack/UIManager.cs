using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>The root of the services' screens. It is active while any of them is open.</summary>
/// <remarks>Its windows lie over all others, so it is the first to hear Escape.</remarks>
[UpdateOrder(-1)]
public sealed class UIManager : Component
{
    private readonly List<UiStackableElement> stack = [];
    private UiPrefabs prefabs = null!;
    private Action? onClose;
    private LoginWindow? loginWindow;
    private SettingsWindow? settingsWindow;
    private ParentalGateWindow? parentalGate;
    private ProductRegistrationWindow? registration;
    private ProductRegistrationWindowChina? registrationChina;

    [Authored]
    public CanvasSafeAreaHelper CanvasSafeAreaHelper { get; set; } = null!;

    public void Init(UiConfiguration uiConfiguration, UiPrefabs uiPrefabs)
    {
        prefabs = uiPrefabs;
        if (uiConfiguration.useLoginElement)
            loginWindow = Make<LoginWindow>(prefabs.loginWindow, window => window.Init(this, uiConfiguration));
        if (uiConfiguration.useSettingsElement)
            settingsWindow = Make<SettingsWindow>(prefabs.settingsWindow, window => window.Init(this));
    }

    public void Show(Action? onOpenCallback, Action? onCloseCallback) =>
        Enter(onOpenCallback, onCloseCallback, loginWindow is not null ? OpenLoginWindow : settingsWindow is not null ? OpenSettingsWindow : Close);

    public void OpenFriendsFragment(Action? onOpenCallback, Action? onCloseCallback, string searchText) =>
        Enter(onOpenCallback, onCloseCallback, loginWindow is { } window ? () => window.OpenUserSearch(searchText) : Close);

    public void OpenPolicyPanel(Action? onOpenCallback, Action? onCloseCallback) =>
        Enter(onOpenCallback, onCloseCallback, settingsWindow is { } window ? window.OpenPolicyPanel : Close);

    public void OpenLoginWindow() => loginWindow?.Open();

    public void OpenSettingsWindow() => settingsWindow?.Open();

    public void ShowParentalGate(Action<Result>? resultCallback)
    {
        Object.SetActive(true);
        parentalGate ??= Make<ParentalGateWindow>(prefabs.parentalGateWindow, gate => gate.Init(this));
        parentalGate.Show(resultCallback);
    }

    /// <summary>The handlers of the first call stay.</summary>
    public void ShowProductRegistrationWindow(Action<ProductValidationModel>? onRegisterSuccess, Action? onRegisterFailed)
    {
        Object.SetActive(true);
        registration ??= Make<ProductRegistrationWindow>(prefabs.productRegistrationWindow, window =>
        {
            window.SetContext(this);
            window.SetCallbacks(onRegisterSuccess, onRegisterFailed);
        });
        registration.Open();
    }

    /// <summary>The id and the handlers of the first call stay.</summary>
    public void ShowProductRegistrationWindowChina(string appGUID, Action<ProductInfoModel>? onRegisterSuccess, Action? onRegisterFailed)
    {
        Object.SetActive(true);
        registrationChina ??= Make<ProductRegistrationWindowChina>(prefabs.productRegistrationWindowChina, window =>
        {
            window.SetContext(this);
            window.SetCallbacks(appGUID, onRegisterSuccess, onRegisterFailed);
        });
        registrationChina.Open();
    }

    /// <summary>It is drawn over the others, and so is the window that it is part of. One that is open already comes to the top.</summary>
    public void AddStackableElement(UiStackableElement element)
    {
        stack.Remove(element);
        stack.Add(element);
        for (var place = element.Transform; place.Parent is not null; place = place.Parent)
            place.SetAsLastSibling();
    }

    public void RemoveStackableElement(UiStackableElement element)
    {
        var wasOnTop = stack.LastOrDefault() == element;
        stack.Remove(element);
        if (wasOnTop && stack.Count > 0)
            stack[^1].Refocus();
        else if (wasOnTop)
            Close();
    }

    /// <summary>Screens that are still open go as by the back key, so that nobody waits for their answer in vain.</summary>
    public void Close()
    {
        var left = Enumerable.Reverse(stack).ToList();
        stack.Clear();
        Object.SetActive(false);
        left.ForEach(screen => screen.Back());

        var callback = onClose;
        onClose = null;
        callback?.Invoke();
    }

    protected override void OnCreated() => Object.KeepAcrossScenes();

    protected override void OnUpdate()
    {
        if (stack.Count > 0 && World.Input.Keyboard.TakePress(KeyCode.Escape))
            stack[^1].Back();
    }

    private void Enter(Action? onOpenCallback, Action? onCloseCallback, Action openFirstScreen)
    {
        onClose = onCloseCallback;
        onOpenCallback?.Invoke();
        Object.SetActive(true);
        openFirstScreen();
    }

    private T Make<T>(string path, Action<T> setUp)
        where T : Component
    {
        var window = UiPrefabs.Make<T>(path, Transform);
        setUp(window);
        return window;
    }
}
