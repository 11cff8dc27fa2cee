using Modules.Common.Singletons;

namespace Halix;

/// <summary>Finds panels by their class, on whichever canvas they lie, and holds the one switch for the input of all.</summary>
public sealed class UIManager : SceneSingleton<UIManager>
{
    private readonly List<UICanvas> _canvasses = [];
    private readonly List<UICanvas> announced = [];

    /// <summary>Off until the first scene change has ended, unless a builder sets it. All others call <see cref="SetInputEnabled"/>.</summary>
    [Authored]
    public bool InputEnabled { get; set; }

    /// <summary>A new canvas takes over the switch as it stands.</summary>
    public void Subscribe(UICanvas canvas)
    {
        if (_canvasses.Contains(canvas))
            return;

        announced.Remove(canvas);
        _canvasses.Add(canvas);
        canvas.SetInputEnabled(InputEnabled);
    }

    public void Unsubscribe(UICanvas canvas)
    {
        announced.Remove(canvas);
        _canvasses.Remove(canvas);
    }

    /// <summary>The first of its class, on the canvas that came first.</summary>
    public T? Get<T>() where T : UIPanel => FindOn<T>(_canvasses) ?? FindOn<T>(announced);

    public void Show<T>() where T : UIPanel => Get<T>()?.Show(immediate: false);

    public void Hide<T>() where T : UIPanel => Get<T>()?.Hide(immediate: false);

    /// <summary>Ignored during a scene change, so that no panel's animation switches the input on in the middle of it.</summary>
    public void SetInputEnabled(bool enabled)
    {
        if (SceneChanger.Instance is { ChangeInProgress: true })
            return;

        InputEnabled = enabled;
        foreach (var canvas in _canvasses.ToArray())
            canvas.SetInputEnabled(enabled);
    }

    /// <summary>Lets the panels of a canvas be found before it subscribes, so that they find each other while they are set up.</summary>
    internal void Announce(UICanvas canvas) => announced.Add(canvas);

    private static T? FindOn<T>(List<UICanvas> canvases) where T : UIPanel
    {
        foreach (var canvas in canvases)
        {
            if (canvas.Get<T>() is { } panel)
                return panel;
        }

        return null;
    }
}
