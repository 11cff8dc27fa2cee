/*
 * Starts the whole app with the developers' login switched on, a limit of 20 seconds and nobody to
 * log in: after 19 seconds it is still waiting, and later it reaches the lobby all the same.
 */
using Kivo.Core;
using Kivo.Core.Configuration;

namespace Pivra.Tests.Services.Core;

public sealed class DeveloperBootTests : WholeAppTest
{
    [Fact]
    [MayLog("OstrelService")]
    public void TheWholeAppWaitsForTheDevelopersLoginAndGoesOnWithoutIt()
    {
        var settings = World.Resources.LoadFirst<KivoFixedSettingsInstaller>(ResourcesManager.Folder)!.ostrelSettings;
        (settings.Ports, settings.TimeLimit) = ([DeveloperLoginTests.FreePort()], 20);
        World.Resources.LoadFirst<CoreConfiguration>(ResourcesManager.Folder)!.useOSTREL = true;

        World.StepSeconds(19);
        Assert.False(KivoIntegrationHandler.IsInitialized);

        Whole.ToLobby();
        Assert.True(KivoIntegrationHandler.IsInitialized);
    }
}
