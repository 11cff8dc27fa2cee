/*
 * Gives stackable panels a close event, raised after base.Close so that handlers can check which
 * panels are still open.
 */
namespace Kivo.Core.UI;

public abstract class SettingsPanelBase : UiStackableElement
{
    public delegate void OnClose();

    public event OnClose? OnCloseEvent;

    public override void Close()
    {
        base.Close();
        OnCloseEvent?.Invoke();
    }
}
