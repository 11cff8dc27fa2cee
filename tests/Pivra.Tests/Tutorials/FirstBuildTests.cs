/*
 * Runs the whole app through a first visit that is broken off and a second that is completed, to
 * show that the page reached outlives the trip to the lobby.
 */
using Cardboard;
using Engine.Input;
using Halix;

namespace Pivra.Tests.Tutorials;

public sealed class FirstBuildTests : WholeAppTest
{
    [Fact]
    public void Before_the_last_page_closing_leaves_for_the_lobby_and_the_next_visit_goes_on_at_that_page()
    {
        Whole.Open(211, isBuilt: false);

        // The back button lies there, on a canvas over the screen.
        var screen = World.Display.Capture();
        Assert.Equal(Paints.Paper.ToHex(), screen[48, 750].ToHex());

        World.Tap("Instructions/Next");
        World.Step();
        World.Tap("Instructions/Leave");
        Whole.Until(() => Whole.IsAt(EScene.Lobby));

        var activity = Whole.Open(211, isBuilt: false);
        // One tap on Next came before leaving, so the second visit opens at index 1.
        Assert.Equal("01-main", World.FindComponent<BuildingInstructionsView>()!.MainElement.Image.Sprite!.Name);
        Assert.NotNull(UIManager.Instance.Get<UIHintsPanel>()!.HintJsonImage.Sprite);

        Whole.Build();
        Assert.True(Prefs.GetHasEnteredActivity(activity));
    }
}
