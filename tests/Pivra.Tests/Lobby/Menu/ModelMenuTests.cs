using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Halix;
using static Halix.UICardboardBackground;

namespace Pivra.Tests.Lobby.Menu;

public sealed class ModelMenuTests : MenuTest
{
    public ModelMenuTests() => ToLobby();

    private static LobbySceneInfo Record => PersistenceManager.GetPersistenceInfo<LobbySceneInfo>(EScene.Lobby)!;

    [Fact]
    public void The_back_button_unwinds_one_level_at_a_time_and_the_record_follows()
    {
        Array.ForEach([Themes[1], FreePlay], theme => theme.Unlock());
        var heard = new List<string>();
        Menu.onCardboardHideStarted += () => heard.Add("started");
        Menu.onCardboardHideEnded += () => heard.Add("ended");
        Open(ModelType.Cat);
        Assert.False(World.FindComponent<LobbyLoginButton>()!.LogInButton.Interactable);

        Tap("Theme 210");
        Assert.Equal((true, ModelType.Cat, 210), (Record.ModelSelected, Record.Model, Record.ThemeSelected!.Id));
        Tap(Back, "Free-play box");
        Assert.Same(Menu.FreeplayPanel, Menu.CurrentSubPanel);
        Assert.Empty(World.FindComponents<ActivityButton>());
        Tap(Back);
        Assert.Equal((true, null), (Record.ModelSelected, Record.ThemeSelected));
        Assert.Empty(heard);

        Tap(Back);
        Assert.Equal(["started", "ended"], heard);
        Assert.False(Menu.Object.ActiveSelf || Record.ModelSelected);
        Assert.True(World.FindComponent<LobbyLoginButton>()!.LogInButton.Interactable);
    }

    [Fact]
    public void A_model_with_one_theme_skips_the_list_both_ways_and_leaves_no_slide_behind()
    {
        Menu.Duration = 3;
        Open(ModelType.GettingStarted);
        Assert.Same(Menu.ActivityPanel, Menu.CurrentSubPanel);

        Tap(Back);
        Assert.False(Menu.Object.ActiveSelf || Menu.Transitioning || Record.ModelSelected);

        Open(ModelType.Cat);
        Tap("Theme 210");
        Assert.True(IsShown("Activity 211"));
    }

    [Fact]
    public void A_tile_leads_to_the_code_canvas_once_with_the_look_of_the_menu_in_the_record()
    {
        Open(ModelType.GettingStarted);
        var changes = 0;
        SceneChanger.Instance.onSceneLoadStarted += _ => changes++;
        var tile = World.PointOn("Activity 111");
        World.Click(tile);
        World.Click(tile);
        Whole.Until(() => SceneChanger.Instance.IsChanging);
        Menu.OnAbstractProgramClicked(DataStorage.GetActivity(112)!);
        Whole.Until(() => Whole.IsAt(EScene.CodeCanvas));

        var loading = PersistenceManager.GetPersistenceInfo<LoadingSceneInfo>(EScene.Loading)!;
        Assert.Equal((ECardboardSetupMode.Compact, 111, ELoadingPanelType.CardboardActivity), (loading.CardboardSetup, loading.ActivityId, loading.LoadingPanelType));
        Assert.Equal((1, 111), (changes, ZIBHub.Instance.CurrentActivityData!.Id));
    }

    [Fact]
    public void A_click_on_the_back_button_is_dropped_when_a_show_takes_the_input_before_it_arrives()
    {
        Open(ModelType.Cat);
        World.Tap(Back);
        UIManager.Instance.SetInputEnabled(false);
        World.StepSeconds(2);

        Assert.True(Menu.IsVisible);
    }

    [Fact]
    public void Every_tile_gives_its_own_bundle_back()
    {
        Open(ModelType.Cat);
        Tap("Theme 210");
        var bundles = Array.ConvertAll(Themes[0].ActivityDatas, data => data.UIAssetBundleTag);
        Assert.All(bundles, bundle => Assert.True(IsLoaded(bundle)));

        Tap(Back);
        Assert.DoesNotContain(bundles, IsLoaded);
        Tap(Back);
        Assert.False(IsLoaded(Themes[0].UIAssetBundleTag));

        static bool IsLoaded(string bundle) => AssetBundleManager.Instance.GetLoadedAssetBundle(bundle, out _) is not null;
    }

    [Theory]
    [InlineData("Theme 220", 220)]
    [InlineData("Free-play box", 290)]
    [InlineData("Activity 212", 212)]
    public void What_is_locked_ignores_a_tap_and_opens_for_good_under_a_long_press(string name, int id)
    {
        var locked = (AbstractProgram?)DataStorage.GetActivity(id) ?? DataStorage.GetTheme(id)!;
        Open(ModelType.Cat);
        if (locked is ActivityData)
            Tap("Theme 210");
        var page = Menu.CurrentSubPanel;
        Tap(name);
        Assert.False(locked.IsUnlocked());

        var place = World.PointOn(name);
        World.PressMouse(place);
        World.StepSeconds(2.1);
        World.ReleaseMouse(place);
        World.StepSeconds(3);
        Assert.True(locked.IsUnlockedInternal() && Find<ButtonBehaviour>(name).IsInteractable());
        Assert.Same(page, Menu.CurrentSubPanel);
    }

    [Fact]
    public void The_page_in_view_stays_in_view_in_a_window_of_another_shape()
    {
        Open(ModelType.GettingStarted);
        World.Screen = new Screen(1900, 700, 96);
        World.Step(2);

        var tiles = World.FindComponents<ActivityButton>();
        Assert.Equal(950, (World.PointOn(tiles[0]).X + World.PointOn(tiles[^1]).X) / 2, tolerance: 2);
    }
}
