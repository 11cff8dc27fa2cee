using Engine.Web;
using StandIns.Services.Server;

namespace StandIns.Services.Core;

/// <summary>The public web site. Apps ask for its head to learn whether there is a network.</summary>
internal static class WebSite
{
    public static void Serve(ServiceServer server) => server.On("HEAD", Hosts.WebSite, _ => new WebAnswer(200));
}
