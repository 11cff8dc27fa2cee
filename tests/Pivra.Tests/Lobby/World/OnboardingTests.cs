/*
 * Checks the first start in the lobby: the opening pan, the restriction to the first model, and
 * what ends it. Most tests begin with WatchFirstPan, which needs the first-open preference still
 * untouched. They then compare the Input pair, the saturation and the arrow, which together show
 * whether the restriction is in force. The last test covers LobbyFlowController, which takes over
 * this part when it is switched on.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Lobby;

public sealed class OnboardingTests : LobbyTest
{
    /// <summary>
    /// It is 1 in the normal lobby and below 0.55 while the first start still holds.
    /// </summary>
    private float Saturation => World.Display.Globals[LobbyVisualController.SaturationProperty].Number;

    [Theory]
    [InlineData(800, 1200)]
    [InlineData(1280, 800)]
    [InlineData(3440, 900)]
    public void The_first_pan_ends_with_the_first_model_in_view_also_in_a_window_made_narrow_later(int width, int height)
    {
        Resize(width, height);
        WatchFirstPan();

        // The model must stand in the middle half of the window, which is from 200 to 600 pixels
        // at a width of 800.
        Assert.InRange(PointOn(ModelType.GettingStarted).X / width, 0.25f, 0.75f);

        Resize(700, 900);
        World.StepSeconds(1);
        Assert.InRange(PointOn(ModelType.GettingStarted).X / 700, 0.25f, 0.75f);
    }

    [Fact]
    public void The_first_start_allows_only_a_tap_on_the_first_model_and_never_comes_again()
    {
        WatchFirstPan();
        var eye = EyePosition;
        World.Click(PointOn(ModelType.Halixo));
        World.Drag(new Vector2(600, 100), new Vector2(200, 100));
        var curtain = World.FindComponent<PortalCurtainObject>()!;
        var place = curtain.Progress;
        // Called directly, not through the pointer, so the curtain has to stay put even if a click
        // reaches it.
        curtain.OnClick();
        World.StepSeconds(0.5);
        Assert.Equal((null, eye, place), (Chosen, EyePosition, curtain.Progress));

        OpenMenuOf(ModelType.GettingStarted);
        CloseMenu();
        // A visit to the first menu isn't enough to end the first start: taps are on, but drags
        // stay off and the lobby stays dim.
        Assert.Equal((true, false), Input);
        Assert.True(Saturation < 0.55f);

        Whole.Restart();
        // With the news out of the way, the lobby after the restart can be judged for the
        // onboarding alone.
        Prefs.SetWhatsNewShown();
        Whole.ToLobby();
        Assert.Equal(((true, true), 1), (Input, Saturation));
        Assert.False(World.StepUntil(() => World.FindComponent<LobbyArrowAnimation>() is not null, seconds: 9));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Progress_from_another_device_ends_the_first_start_at_once_and_for_good(bool isMenuOpen)
    {
        WatchFirstPan();
        if (isMenuOpen)
            OpenMenuOf(ModelType.GettingStarted);
        // Entering an activity counts as progress. Without an open menu the world isn't stepped
        // before the asserts, so the restriction has to be lifted within this very call.
        Prefs.SetHasEnteredActivity(DataStorage.GetActivity(211)!, true);
        if (isMenuOpen)
            CloseMenu();

        Assert.Equal(((true, true), 1, false), (Input, Saturation, Prefs.GetIsFirstTimeOpen()));
        Assert.Null(World.FindComponent<LobbyArrowAnimation>());
        // Opening and closing another model's menu must not bring the restriction back.
        Eye.SetCameraPosition(ButtonOf(ModelType.Cat).Transform.Position);
        OpenMenuOf(ModelType.Cat);
        CloseMenu();
        Assert.Equal(((true, true), 1), (Input, Saturation));
    }

    [Fact]
    public void After_the_first_activity_a_second_model_calls_until_one_is_chosen()
    {
        Visit();
        OpenMenuOf(ModelType.GettingStarted);
        CloseMenu();
        // Closing the menu without having entered an activity doesn't use up the first return.
        Assert.True(Prefs.GetIsFirstReturnToLobby());

        Prefs.SetHasEnteredActivity(DataStorage.ModelList!.GetThemes(ModelType.GettingStarted)!.Themes[0].ActivityDatas[0], true);
        OpenMenuOf(ModelType.GettingStarted);
        CloseMenu();
        Whole.Until(() => ButtonOf(ModelType.Halixo).IsAnimating, seconds: 3);

        OpenMenuOf(ModelType.GettingStarted);
        CloseMenu();
        // Choosing a model ends the call, even when it isn't the one that was calling.
        Assert.False(World.StepUntil(() => ButtonOf(ModelType.Halixo).IsAnimating, seconds: 10));
    }

    [Fact]
    public void Switched_on_the_flow_controller_takes_the_first_start_and_shows_the_first_model_through_its_hole()
    {
        Prefs.SetWhatsNewShown();
        Whole.Until(() => LobbyFlowController.Instance is not null);
        var flow = LobbyFlowController.Instance;
        // The flow is switched on as soon as its instance exists, before the lobby is reached, so
        // that it can take the place of the usual onboarding.
        flow.IsFlowEnabled = true;
        Whole.Until(() => flow.CanvasRect.Object.ActiveSelf);
        Whole.ToLobby();
        Eye.SetCameraPosition(ButtonOf(ModelType.Halixo).Transform.Position);
        World.Step();

        Assert.Equal((false, 1), (Prefs.GetIsFirstTimeOpen(), Saturation));
        Assert.Equal([ModelType.GettingStarted], LobbyRoot.Instance.ModelButtons.Where(button => button.IsInteractive).Select(button => button.Model));
        // The camera was sent to another model, yet the hole must lie at the feet of the first
        // one, within half a pixel.
        Assert.Equal(0, Vector2.Distance(PointOn(ModelType.GettingStarted, height: 0), flow.InverseMask.AnchoredPosition), 0.5);

        OpenMenuOf(ModelType.GettingStarted);
        Assert.False(flow.CanvasRect.Object.ActiveSelf);
    }

    /// <summary>
    /// Input is off during the pan, and the arrow tells that it has ended. Two more seconds pass
    /// before the caller measures.
    /// </summary>
    private void WatchFirstPan()
    {
        Whole.ToLobby();
        Assert.Equal((false, false), Input);
        Whole.Until(() => World.FindComponent<LobbyArrowAnimation>() is not null);
        World.StepSeconds(2);
    }
}
