/*
 * Checks what the models, the portal curtain and the look of the lobby do by themselves and after
 * taps. The tests prepare preferences or progress first, enter the lobby, and then step the World
 * until something shows or a time has passed. Where nothing may happen, they assert that StepUntil
 * returns false, which means its condition wasn't met in the given seconds.
 */
using Engine.Input;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Lobby;

public sealed class LobbyLifeTests : LobbyTest
{
    private PortalCurtainObject Curtain => World.FindComponent<PortalCurtainObject>()!;

    [Fact]
    public void Each_model_fidgets_once_a_round_and_none_while_one_is_chosen()
    {
        List<ModelType> fidgeted = [];
        SkipIntroductions();
        // Waits just until there are buttons, so that the handlers are added before the first
        // fidget ends.
        Whole.Until(() => LobbyRoot.Instance?.ModelButtons is [_, ..]);
        foreach (var button in LobbyRoot.Instance.ModelButtons)
            button.onFidgetFinished += () => fidgeted.Add(button.Model);
        Whole.Until(() => fidgeted.Count == 8, seconds: 60);
        // Eight models are expected, once each. If one fidgeted twice within the round, it would
        // take the place of another among the first eight and the lists would differ.
        Assert.Equal(Enum.GetValues<ModelType>().Except([ModelType.CreativeCanvas, ModelType.Generic]), fidgeted.Order());

        OpenMenuOf(ModelType.Halixo);
        Assert.False(World.StepUntil(() => LobbyRoot.Instance.ModelButtons.Any(button => button.IsAnimatingFidget), seconds: 8));

        CloseMenu();
        // An animator with speed 0 would be one that stayed frozen after the menu closed.
        Assert.DoesNotContain(LobbyRoot.Instance.ModelButtons, button => button.Animator?.Speed == 0);
    }

    [Fact]
    public void A_tapped_model_cheers_and_its_neighbours_react()
    {
        Visit();
        World.Click(PointOn(ModelType.Halixo));
        World.StepSeconds(0.3);

        string StateOf(ModelType model) => ButtonOf(model).Animator!.Current.Name;
        // The models on either side of the tapped one react, while Factory, which isn't next to
        // it, stays idle.
        Assert.Equal(["Reaction", "Selected", "Reaction", "Idle"], new[] { ModelType.GettingStarted, ModelType.Halixo, ModelType.Cat, ModelType.Factory }.Select(StateOf));
        Assert.Equal("cheer", ButtonOf(ModelType.Halixo).GetComponent<Puppet>()!.Body.Sprite!.Name);
    }

    [Fact]
    public void The_curtain_opens_on_a_tap_stays_so_and_lets_taps_through_to_the_creative_canvas()
    {
        Visit(ModelType.CreativeCanvas);
        World.Click(PointOn(ModelType.CreativeCanvas));
        Whole.Until(() => Curtain.Progress == 1);
        // The tap went to the curtain and not to the model behind it. Progress 1 is open and 0 is
        // down.
        Assert.Null(Chosen);

        Whole.Restart();
        Visit(ModelType.CreativeCanvas);
        Assert.Equal(1, Curtain.Progress);
        World.Click(PointOn(ModelType.CreativeCanvas, height: 2.6f));
        Whole.Until(() => Curtain.Progress == 0);
        Assert.True(Prefs.GetIsPortalCurtainDown());

        // From a curtain that is down, one tap at this height both opens it and brings up the
        // creative canvas.
        World.Click(PointOn(ModelType.CreativeCanvas, height: 3.4f));
        Whole.Until(() => Curtain.Progress == 1 && UIManager.Instance.Get<UICreativeCanvasPanel>()!.IsVisible);
    }

    [Fact]
    public void A_model_dreams_once_of_an_activity_that_is_still_to_be_done()
    {
        Whole.Until(() => DataStorage.IsReady);
        // With all other activities completed, Cat has the only ones left to dream of, so the
        // bubble must be its own.
        foreach (var activity in DataStorage.ModelList!.Models.Where(model => model.Type != ModelType.Cat).SelectMany(model => model.ThemeList.Themes).SelectMany(theme => theme.ActivityDatas))
            activity.SetCompleted(true);
        Visit();

        Whole.Until(() => World.FindComponent<ThoughtAnimation>() is not null, seconds: 8);
        var bubble = World.FindComponent<ThoughtAnimation>()!;
        Assert.Equal(ModelType.Cat, bubble.GetModelType);
        Assert.NotNull(bubble.BubbleImage.ShownSprite);

        // The first bubble has to be gone by now, or the next line would find it at once. Then ten
        // seconds must pass without another.
        World.StepSeconds(7.5);
        Assert.False(World.StepUntil(() => World.FindComponent<ThoughtAnimation>() is not null, seconds: 10));
    }

    [Fact]
    public void A_model_of_another_box_says_so_until_that_was_confirmed()
    {
        Visit(ModelType.BrennicRemix);
        var popup = UIManager.Instance.Get<BoxSetRequirementPanel>()!;
        OpenMenuOf(ModelType.BrennicRemix);
        // BrennicRemix needs the Frost Hauler box, so the popup names that box and shows its
        // picture alone.
        Assert.Contains("Frost Hauler", popup.HeaderText.Text);
        Assert.Equal(["FrostHauler"], popup.BoxSetPopupList.Where(picture => picture.ActiveInHierarchy).Select(picture => picture.Name));

        World.Tap(popup.OkButton);
        World.StepSeconds(1);
        Whole.Until(() => UIManager.Instance.InputEnabled);
        CloseMenu();
        OpenMenuOf(ModelType.BrennicRemix);
        // The confirmation is remembered, so opening the same model again doesn't bring the popup
        // back.
        Assert.False(popup.IsVisible);
    }

    [Fact]
    public void A_look_that_plays_drops_another_unless_that_is_immediate()
    {
        Visit();
        var looks = LobbyRoot.Instance.VisualController;
        float Saturation() => World.Display.Globals[LobbyVisualController.SaturationProperty].Number;

        looks.PlayModelSelected(reverse: false, immediately: false);
        looks.PlayOnBoarding(reverse: false, immediately: false);
        World.StepSeconds(2);
        // The onboarding look came while the other was playing and was dropped, so the saturation
        // ends at the target of the selected look.
        Assert.Equal(looks.ModelSelected.Lobby.To, Saturation(), 0.001);

        looks.PlayOnBoarding(reverse: false, immediately: false);
        // An immediate look replaces the one just started. Played in reverse, it ends at the full
        // saturation of 1.
        looks.PlayOnBoarding(reverse: true, immediately: true);
        World.StepSeconds(2);
        Assert.Equal(1, Saturation());
    }
}
