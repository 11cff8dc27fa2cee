namespace Halix;

/// <summary>Sets up the panels on the canvas beside it, and makes them known to the <see cref="UIManager"/>.</summary>
[Needs(typeof(Canvas))]
public sealed class UICanvas : UiComponent
{
    private List<UIPanel> _panels = [];
    private bool isSetUp;
    private bool isHeld;

    /// <summary>Names the camera for a canvas that has none, by its tag: it may stand in another scene.</summary>
    [Authored]
    public string CameraTag { get; set; } = "";

    [Authored]
    public bool InputEnabled { get; set; }

    /// <summary>While it doesn't, no <see cref="ButtonBehaviour"/> on the canvas answers.</summary>
    public bool TakesInput => InputEnabled && !isHeld;

    /// <summary>Whether one of its panels is there, or on its way.</summary>
    internal bool ShowsPanel => _panels.Exists(static panel => panel.IsAlive() && (panel.IsVisible || panel.IsAnimating));

    public T? Get<T>() where T : UIPanel
    {
        foreach (var panel in _panels)
        {
            if (panel is T wanted && panel.IsAlive())
                return wanted;
        }

        return null;
    }

    public void Show<T>() where T : UIPanel => Get<T>()?.Show(immediate: false);

    public void Hide<T>() where T : UIPanel => Get<T>()?.Hide(immediate: false);

    public void SetInputEnabled(bool enabled)
    {
        InputEnabled = enabled;
        foreach (var panel in _panels)
        {
            if (panel.IsAlive())
                panel.SetInputEnabled(enabled);
        }
    }

    /// <summary>The flag alone: its panels aren't told.</summary>
    public void SetCanvasEnabled(bool enabled) => InputEnabled = enabled;

    /// <summary>What stands on it beside its panels answers as long as one of them is spared.</summary>
    internal void Follow(IReadOnlyList<InputHold> holds)
    {
        var order = GetComponent<Canvas>()!.Order;
        var reaching = holds.Where(hold => hold.Reaches(order)).ToList();
        isHeld = reaching.Exists(hold => !_panels.Exists(hold.Spares));
        foreach (var panel in _panels)
        {
            if (panel.IsAlive())
                panel.SetHeld(reaching.Exists(hold => !hold.Spares(panel)));
        }
    }

    protected override void OnCreated()
    {
        _panels = Object.GetComponentsInChildren<UIPanel>(withInactive: true);
        UIManager.Instance?.Announce(this);
    }

    /// <summary>
    /// By now all that was built with it has been created. So a panel's set-up can use its parts, and one that is never
    /// shown still gets to take leave when it is destroyed.
    /// </summary>
    protected override void OnEnabled()
    {
        if (isSetUp)
            return;

        isSetUp = true;
        _panels.ForEach(SetUp);
        FindCamera();
        UIManager.Instance?.Subscribe(this);
    }

    protected override void OnDestroyed() => UIManager.Instance?.Unsubscribe(this);

    /// <summary>A panel that fails doesn't leave the others lying open.</summary>
    private void SetUp(UIPanel panel)
    {
        try
        {
            panel.Setup();
        }
        catch (Exception error)
        {
            World.Log.Write(error);
        }
    }

    private void FindCamera()
    {
        var canvas = GetComponent<Canvas>()!;
        if (!canvas.Camera.IsAlive() && CameraTag.Length > 0)
            canvas.Camera = World.FindComponents<Camera>().Find(camera => camera.Object.Tag == CameraTag);
    }
}
