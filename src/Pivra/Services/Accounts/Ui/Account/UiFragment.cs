namespace Kivo.Core.UI;

/// <summary>A page within the account window. It never lies on the stack.</summary>
public abstract class UiFragment : Component
{
    protected UIManager? UiManager { get; private set; }

    public virtual void Init(UIManager uIManager) => UiManager = uIManager;

    public virtual void Open() => Object.SetActive(true);

    public virtual void Close() => Object.SetActive(false);
}
