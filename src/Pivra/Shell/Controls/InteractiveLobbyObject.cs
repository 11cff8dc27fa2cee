namespace Halix;

/// <summary>Base of what stands in the lobby and can be tapped.</summary>
public class InteractiveLobbyObject : LobbyObject
{
    [Authored]
    public bool IsInteractive { get; set; } = true;

    /// <summary>Called by whoever has found it under a tap.</summary>
    public void OnClick()
    {
        if (IsInteractive)
            OnClicked();
    }

    protected virtual void OnClicked()
    {
    }
}
