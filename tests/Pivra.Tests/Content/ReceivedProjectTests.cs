using Engine.Files;
using Halix;
using Pivra.Tests.Services;

namespace Pivra.Tests.Content;

public sealed class ReceivedProjectTests : AccountTest
{
    [Fact]
    public void A_project_is_received_when_its_author_is_another_than_the_user_or_the_last_one()
    {
        Start();
        KivoIntegrationHandler.Instance.ConfigureHandler(offlineMode: false, "app", "en-US");
        Assert.False(IsReceivedFrom("friend"));

        Prefs.SetLastLoggedInAs("earlier");
        Assert.Equal((true, false, false), (IsReceivedFrom("friend"), IsReceivedFrom("earlier"), IsReceivedFrom("")));

        var user = LogIn();
        Assert.Equal((true, false), (IsReceivedFrom("earlier"), IsReceivedFrom(user.Id)));
    }

    [Fact]
    public void Nothing_is_received_in_offline_mode()
    {
        Start();
        KivoIntegrationHandler.Instance.ConfigureHandler(offlineMode: true, "app", "en-US");
        Prefs.SetLastLoggedInAs("earlier");

        Assert.False(IsReceivedFrom("friend"));
    }

    private bool IsReceivedFrom(string author)
    {
        var path = Path.Combine(World.Folders.PersistentData, "7");
        SafeFile.Write(Path.Combine(path, SorelProjectFolder.PivraProjectMetaDataFileName), $$"""{"id": 7, "author": "{{author}}"}""");
        return new SorelProjectFolder(path, isReadOnly: true).IsReceived;
    }
}
