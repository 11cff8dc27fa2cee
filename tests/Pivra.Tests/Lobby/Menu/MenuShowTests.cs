using Engine.Input;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Lobby.Menu;

/// <summary>What the menu plays once.</summary>
public sealed class MenuShowTests : MenuTest
{
    public MenuShowTests() => ToLobby();

    private static UIThemePanel ThemePanel => (UIThemePanel)Menu.ThemePanel.Panel;

    [Fact]
    public void A_finished_activity_gets_its_blocks_then_the_next_is_unlocked_and_wiggles()
    {
        Complete(211);
        Open(ModelType.Cat);
        World.Tap("Theme 210");
        Whole.Until(() => IsShown("Activity 212"));
        var (done, next) = (Find<ActivityButton>("Activity 211"), Find<ActivityButton>("Activity 212"));
        Whole.Until(() => Prefs.GetHasPlayedActivityBlockUnlock(done.Data!));
        Assert.True(next.LockedImage.ActiveSelf);
        Assert.False(UIManager.Instance.InputEnabled);

        Settle();
        Assert.False(next.LockedImage.ActiveSelf);
        Assert.Null(next.ActivityImage.Material);
        Assert.Equal((false, true), (done.AvailableModifier.IsAnimating, next.AvailableModifier.IsAnimating));

        Tap(Back);
        World.Tap("Theme 210");
        Settle(() => Assert.False(next.Object.ActiveSelf && (next.LockedImage.ActiveSelf || done.ActivityUnlockIcon.ActivityBlocks[0].IsAnimating())));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 9)]
    public void Bricks_fly_into_the_box_once_and_what_they_unlock_stays_open(bool isThemeDone, int bricks)
    {
        Complete(isThemeDone ? Themes[0].ActivityDataIds : [211]);
        var landed = 0;
        ThemePanel.UnlockAnimation.onAnimationElementCompleted += () => landed++;
        var wasTaped = false;
        Open(ModelType.Cat, eachFrame: () => wasTaped |= landed > 0 && ThemePanel.GetButtonForTheme(Themes[1])!.LockedImage.ActiveSelf);
        Assert.Equal((bricks, true), (landed, wasTaped));
        Assert.Equal((true, isThemeDone), (ThemePanel.FreePlayButton.Interactable, ThemePanel.GetButtonForTheme(Themes[1])!.Interactable));

        Tap(Back);
        Open(ModelType.Cat, eachFrame: () => Assert.NotEqual("Opening", ThemePanel.FreePlayButton.BoxAnimator.Current.Name));
        Assert.Equal((bricks, "Open"), (landed, ThemePanel.FreePlayButton.BoxAnimator.Current.Name));
    }

    [Fact]
    public void A_finished_theme_sends_the_child_back_to_the_list_once()
    {
        Complete(Themes[0].ActivityDataIds);
        Open(ModelType.Cat);

        Tap("Theme 210");
        Assert.Same(Menu.ThemePanel, Menu.CurrentSubPanel);
        Tap("Theme 210");
        Assert.Same(Menu.ActivityPanel, Menu.CurrentSubPanel);
    }

    /// <summary>None of these themes has a picture.</summary>
    [Theory]
    [InlineData(2, 1, 0)]
    [InlineData(7, 0, 1)]
    [InlineData(7, 3, 0.5)]
    [InlineData(7, 6, 0)]
    public void A_new_theme_is_brought_as_near_to_the_middle_as_can_be_and_flashes_three_times_once(int count, int marked, float position)
    {
        if (count == 2)
            World.Screen = new Engine.Platform.Screen(800, 1200, 96);
        DataStorage.ModelList!.GetThemes(ModelType.Cat)!.Set(
            [.. Enumerable.Range(0, count).Select(place => new ActivityTheme { Id = 900 + place, Model = ModelType.Cat, ShouldBeHighlighted = place == marked })]);
        Array.ForEach(Themes, theme => theme.Unlock());
        var positions = new List<float>();
        Menu.Show(ModelType.Cat, immediate: true, UICardboardBackground.ECardboardSetupMode.Full);
        ThemePanel.GetButtonForTheme(Themes[marked])!.WhitescaleModifier.onComplete += _ => positions.Add(ThemePanel.ScrollRect.VerticalNormalizedPosition);
        Settle();
        Assert.Equal(0, ThemePanel.ScrollRect.Content!.AnchoredPosition.Y, tolerance: 0.01);

        Tap(Back);
        Open(ModelType.Cat);
        Assert.Equal(3, positions.Count);
        if (count > 2)
            Assert.All(positions, seen => Assert.Equal(position, seen, tolerance: 0.03));
    }

    [Fact]
    public void A_show_waits_behind_the_popup_for_a_box_which_answers_at_once()
    {
        Complete(711);
        LobbyRoot.Instance.GetModelButton(ModelType.QuellithRemix)!.OnClick();
        Whole.Until(() => UIManager.Instance.Get<BoxSetRequirementPanel>() is { IsVisible: true });
        World.StepSeconds(5);
        var theme = DataStorage.GetTheme(720)!;
        Assert.False(Prefs.GetHasPlayedUnlockAnimation(theme));

        World.Tap("BoxSetRequirement/Ok");
        Settle();
        Assert.True(Prefs.GetHasPlayedUnlockAnimation(theme));
    }

    [Fact]
    public void After_an_activity_the_theme_comes_back_and_its_shows_wait_for_the_loading_screen_to_go()
    {
        Open(ModelType.Cat);
        Tap("Theme 210");
        World.Tap("Activity 211");
        Whole.Until(() => Whole.IsAt(EScene.CodeCanvas));
        Complete(211);

        var (drops, wasEarly) = (0, false);
        SceneChanger.Instance.ChangeScene(EScene.Lobby, ELoadingPanelType.CardboardActivity);
        Whole.Until(() => Menu is { IsVisible: true });
        var block = ((UIActivityPanel)Menu.ActivityPanel.Panel).Tiles[0].ActivityUnlockIcon.ActivityBlocks[0];
        block.Modifiers[0].onComplete += _ => drops++;
        Settle(() => wasEarly |= block.IsAnimating() && !Whole.IsAt(EScene.Lobby));

        Assert.Equal((1, false), (drops, wasEarly));
        Assert.False(Prefs.GetHasPlayedFreeplayBlocks(DataStorage.GetActivity(211)!));
        Tap(Back);
        Assert.True(Prefs.GetHasPlayedFreeplayBlocks(DataStorage.GetActivity(211)!));
    }
}
