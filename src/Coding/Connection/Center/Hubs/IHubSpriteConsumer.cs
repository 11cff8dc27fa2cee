/*
 * Marks the presenters to which the configuration hands the provider of hub pictures.
 */
namespace Modules.ConnectionCenter;

public interface IHubSpriteConsumer
{
    void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider);
}
