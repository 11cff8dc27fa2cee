using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Social;
using Newtonsoft.Json;

namespace Kivo.Core.GameEvents;

public sealed class GameEventsService(INetworkManager networkManager, ISession session, ConfigurationManager configurationManager) : IGameEventsService
{
    public Promise? UploadGameEvent(GameEventModel? model) => model is null ? null : networkManager.HTTPService.Post(
        WebAddress.Parse(configurationManager.applicationConfiguration.Endpoint("gameeventsservice") + "GameEvents"),
        JsonConvert.SerializeObject(model),
        headers: new(RequestHeaders.Patch()) { ["Authorization"] = "Bearer " + session.AccessToken },
        authenticate: true,
        requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount).Unread();
}
