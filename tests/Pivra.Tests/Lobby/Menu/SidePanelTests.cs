using Engine.Input;
using Engine.Objects;
using Halix;
using StandIns.Services.Server;

namespace Pivra.Tests.Lobby.Menu;

public sealed class SidePanelTests : MenuTest
{
    [Fact]
    public void The_side_panels_close_and_step_aside_for_the_model_menu_and_still_answer_when_that_cut_a_slide_short()
    {
        ToLobby();
        var (settings, videos) = (UIManager.Instance.Get<UIRightSidePanel>()!, UIManager.Instance.Get<UIPrePurchasePanel>()!);
        World.Tap("Primary");
        Menu.Show(ModelType.Cat, immediate: false, UICardboardBackground.ECardboardSetupMode.Full);
        Settle();
        Assert.False(settings.Object.ActiveSelf || videos.Object.ActiveSelf);

        Tap(Back, "Primary");
        Assert.False(settings.IsCollapsed);
        Tap("Videos tab");
        Assert.False(videos.IsCollapsed);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Only_one_room_of_the_side_panel_shows_however_its_tabs_are_hammered(int framesLater)
    {
        ToLobby();
        var panel = UIManager.Instance.Get<UIRightSidePanel>()!;
        Tap("Secondary");
        World.Click(World.PointOn("Primary"));
        World.Step(framesLater);
        for (var taps = 0; taps < 60; taps++)
        {
            World.Click(World.PointOn("Secondary"));
            Assert.False(panel.PrimaryDefaultTarget.ActiveSelf && panel.SecondaryDefaultTarget.ActiveSelf);
        }
    }

    [Fact]
    public void The_music_rests_while_a_video_plays()
    {
        ToLobby();
        Tap("Videos tab");
        World.Tap(World.FindComponent<VideoButton>()!);
        Whole.Until(() => !AudioManager.Instance.IsMusicPlaying, seconds: 4);
        Whole.Until(() => AudioManager.Instance.IsMusicPlaying);
    }

    [Fact]
    public void A_failed_load_of_the_videos_offers_another_which_lists_each_once_and_no_building_tips()
    {
        ToLobby();
        var panel = UIManager.Instance.Get<UIPrePurchasePanel>()!;
        Whole.Services.Server.Faults.Add("contentpromotion", Fault.Nonsense, times: 1);
        Tap("Videos tab");
        Assert.False(panel.SpinnerContainer.Object.ActiveSelf);

        Tap("Reload", "Videos tab", "Videos tab");
        Assert.Equal(["{band-plays}", "{cart-dash}", "{polar-haul}"], World.FindComponents<VideoButton>().Select(button => button.VideoID));
    }

    [Fact]
    public void Offline_the_lobby_offers_no_videos_login_or_help_and_only_a_few_languages()
    {
        World.Platform = World.Platform with { CanDraw = _ => true };
        Prefs.SetPrivacyPolicyAccepted();
        Whole.Until(() => KivoIntegrationHandler.IsInitialized);
        KivoIntegrationHandler.Instance.ConfigureHandler(offlineMode: true, "test", "en-US");
        ToLobby();
        Open(ModelType.Cat);
        Tap(Back, "Primary");
        Assert.False(IsShown("Videos tab") || IsShown("Help") || World.FindComponent<LobbyLoginButton>() is not null);

        Tap("Language");
        Assert.Equal(4, World.FindComponents<Localization.LanguageSelectionToggle>().Count);
    }

    [Theory]
    [InlineData("", 2)]
    [InlineData("unknown", 2)]
    [InlineData("dragon-roars", 3)]
    public void The_news_cover_the_lobby_until_their_last_page_is_confirmed(string video, int pages)
    {
        ToLobby();
        Prefs.ResetWhatsNewShown();
        var news = UIManager.Instance.Get<WhatsNewPanel>()!;
        news.VideoId = video;
        news.Show(immediate: false);
        Settle();
        Tap([.. Enumerable.Repeat("Pager/Next", pages - 1)]);
        Assert.False(Prefs.GetWhatsNewShown() || LobbyCameraController.Instance.IsClickEnabled);

        Tap("Pager/Ok");
        Assert.True(Prefs.GetWhatsNewShown() && LobbyCameraController.InputEnabled && !news.IsVisible);
    }
}
