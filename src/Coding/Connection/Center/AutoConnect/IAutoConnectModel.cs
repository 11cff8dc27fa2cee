using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

public interface IAutoConnectModel : IModel, IHubSpriteConsumer
{
    event Action? TimeoutReached;

    IHubSpriteProvider HubSpriteProvider { get; }

    /// <summary>In seconds. It replaces one that is running.</summary>
    void StartTimeout(float timeout);

    void CancelTimeout();
}
