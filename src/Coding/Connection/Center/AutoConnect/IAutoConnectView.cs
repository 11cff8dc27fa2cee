namespace Modules.ConnectionCenter;

public interface IAutoConnectView : IConnectionCenterView
{
    event Action? OnClosedClicked;

    /// <summary>Plays it after those that came before. A hide waits for them too.</summary>
    void SetState(State state);

    void SetDeviceSprite(Sprite? sprite);
}
