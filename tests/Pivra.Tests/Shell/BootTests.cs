using Halix;

namespace Pivra.Tests.Shell;

public sealed class BootTests : WholeAppTest
{
    [Fact]
    public void The_way_leads_from_the_splash_to_an_activity_and_back_also_at_the_second_start()
    {
        for (var start = 0; start < 2; start++)
        {
            Whole.ToLobby();
            Assert.Equal(["KivoIntegrationHandlerScene", "ProgrammingScene", "Lobby", "LobbyUI"], World.Scenes.Loaded.Select(scene => scene.Name));
            Assert.True(UIManager.Instance.InputEnabled);

            Whole.Open(211);
            Assert.NotNull(ZIBHub.ProjectHandle);
            Whole.Leave();
            Assert.Null(ZIBHub.ProjectHandle);
            Whole.Restart();
        }
    }
}
