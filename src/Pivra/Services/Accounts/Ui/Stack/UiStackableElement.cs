namespace Kivo.Core.UI;

/// <summary>A screen that lies on the manager's stack while it is open, and answers the back key while it is on top.</summary>
public abstract class UiStackableElement : Component
{
    protected UIManager UiManager
    {
        get => field ?? throw new InvalidOperationException($"'{Object.Path}' has no manager: call SetContext first.");
        private set;
    }

    public virtual void SetContext(UIManager uiManager) => UiManager = uiManager;

    public virtual void Open()
    {
        Object.SetActive(true);
        UiManager.AddStackableElement(this);
    }

    public virtual void Close()
    {
        Object.SetActive(false);
        UiManager.RemoveStackableElement(this);
    }

    public virtual void Back() => Close();

    /// <summary>The screen above it has closed.</summary>
    public virtual void Refocus()
    {
    }
}
