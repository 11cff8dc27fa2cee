namespace Modules.Common.Mvp;

/// <summary>Shows and hides by switching its object; views that animate override that.</summary>
public abstract class View : Component, IView
{
    public virtual void Show(Action? onComplete)
    {
        ShowImmediate();
        onComplete?.Invoke();
    }

    public virtual void Hide(Action? onComplete)
    {
        HideImmediate();
        onComplete?.Invoke();
    }

    public virtual void ShowImmediate() => Object.SetActive(true);

    public virtual void HideImmediate() => Object.SetActive(false);

    public virtual void Destroy() => World.Destroy(Object);
}
