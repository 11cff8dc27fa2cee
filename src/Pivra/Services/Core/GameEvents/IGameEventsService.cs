using Kivo.Core.Promises;

namespace Kivo.Core.GameEvents;

public interface IGameEventsService
{
    /// <summary>Tells the services of something that the logged-in user has done. Without a model there is no promise.</summary>
    Promise? UploadGameEvent(GameEventModel? model);
}
