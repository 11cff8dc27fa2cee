/*
 * Runs the whole app to check what the lobby shows when it is entered: the panel named by its
 * stored record, nothing, or the news. The record is written before ToLobby, which reads it on
 * arrival.
 */
using Engine.Input;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class LobbySceneTests : WholeAppTest
{
    public LobbySceneTests()
    {
        // Without these two settings a first start or the news could cover what the tests look
        // for.
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
    }

    private static UICardboardPanel Menu => UIManager.Instance.Get<UICardboardPanel>()!;

    [Theory]
    [InlineData(ModelType.Cat, null, typeof(UIThemePanel))]
    [InlineData(ModelType.Cat, 210, typeof(UIActivityPanel))]
    [InlineData(ModelType.Cat, 290, typeof(UIFreeplayPanel))]
    [InlineData(ModelType.Cat, 4711, typeof(UIThemePanel))]
    [InlineData(ModelType.CreativeCanvas, null, typeof(UICreativeCanvasPanel))]
    public void It_comes_back_as_its_record_says_at_the_start_and_after_an_activity(ModelType model, int? theme, Type shown)
    {
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo(true, model, theme is { } id ? new ActivityTheme { Id = id } : null));
        Whole.ToLobby();
        AssertRestored();

        // Opening and leaving an activity must bring back the same panel, without the record being
        // set again.
        Whole.Open(211, connects: false);
        Whole.Leave();
        AssertRestored();

        void AssertRestored()
        {
            World.StepSeconds(1);
            // The creative canvas panel is not a sub-panel of the menu, so it is looked up in the
            // world when the menu is hidden.
            object? panel = Menu.IsVisible ? Menu.CurrentSubPanel!.Panel : World.FindComponent<UICreativeCanvasPanel>();
            Assert.Equal((shown, model, false), (panel?.GetType(), LobbyRoot.Instance.SelectedModelButton?.Model, LobbyCameraController.InputEnabled));
            _ = World.PointOn(World.FindComponent<LobbyBackButton>()!);
        }
    }

    [Fact]
    public void Without_a_menu_the_lobby_takes_input_and_news_come_at_the_gate_of_a_later_start()
    {
        Whole.ToLobby();
        Assert.Equal((true, false), (LobbyCameraController.InputEnabled, LobbyScene.IsMenuOpen));

        // The reset comes before the restart because the news are expected at the entrance after a
        // new start.
        Prefs.ResetWhatsNewShown();
        Whole.Restart();
        Whole.ToLobby();
        World.StepSeconds(1);
        Assert.Equal((false, true), (LobbyCameraController.InputEnabled, UIManager.Instance.Get<WhatsNewPanel>()!.IsVisible));
    }
}
