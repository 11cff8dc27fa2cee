/*
 * Checks how the bottom area changes between palette, widgets and nothing, above all when a new
 * wish comes while it is still moving. The constructor opens a project, shows a joystick and waits
 * until the widgets are up; only then does it listen, so the recorded story starts empty. Events
 * and completion callbacks go into one list and are compared as a single text.
 */
using Programming;
using static Programming.BottomViewState;

namespace Coding.Tests.Chrome;

public sealed class BottomAreaTests : ProjectTest
{
    private readonly List<string> heard = [];

    public BottomAreaTests()
    {
        Open("Start");
        Panel.UpdateBlockVisibility(UIBlockType.Joystick, visible: true, updateUI: true);
        World.StepSeconds(1);
        Area.OnGoingToNewState += state => heard.Add("to " + state);
        Area.OnCameToRest += state => heard.Add("at " + state);
    }

    private static BottomUIHandler Area => BottomUIHandler.Instance!;

    private static UIBlockWidgetPanel Panel => UIBlockWidgetPanel.Instance!;

    /// <summary>The widgets are there, and each wish comes a tenth of a second after the one before.</summary>
    [Theory]
    [InlineData("", UIWidgets)]
    [InlineData("to Hide, at Palette, Palette done", Palette)]
    [InlineData("to Hide, at Hide, Hide done", Hide)]
    [InlineData("to Hide, to UIWidgets, at UIWidgets, UIWidgets done", Palette, UIWidgets)]
    [InlineData("to Hide, at Palette, Hide done", Hide, Palette)]
    [InlineData("to Hide, at Hide, Palette done", Palette, Hide)]
    public void It_ends_where_it_was_last_asked_to(string told, params BottomViewState[] wishes)
    {
        foreach (var wish in wishes)
        {
            Area.SetViewState(wish, BottomUIHandler.DefaultAnimationTime, () => heard.Add(wish + " done"));
            // Shorter than the movement, so the next wish meets the area on its way; the full
            // second after the loop lets the last one finish.
            World.StepSeconds(0.1);
        }

        World.StepSeconds(1);

        var hasWidgets = wishes[^1] == UIWidgets;
        var moved = Panel.RectTransformToManipulate!;
        // Palette and Hide both send the widgets away, so both begin with "to Hide". A second wish
        // of this kind only changes where it comes to rest, and the first wish's callback is the
        // one that runs. A return to the widgets is a new movement and drops the earlier callback.
        // Asking for the present state tells nothing at all.
        Assert.Equal(told, string.Join(", ", heard));
        Assert.Equal((hasWidgets, hasWidgets, hasWidgets), (Area.IsInWidgetState(), Panel.Visible, Panel.GetComponent<Engine.Ui.Canvas>()!.TakesHits));
        Assert.Equal(hasWidgets ? 0 : -moved.Height, moved.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_project_that_opens_while_the_palette_is_away_gets_its_tabs_in_full_width()
    {
        Open("Start");
        World.StepSeconds(1);
        var tabs = World.FindComponent<PaletteUIController>()!.TabsRectTransform;
        // The constructor left the widgets up, so this is the width from an opening with the
        // palette away. It is compared with the width after one more opening.
        var width = tabs.Width;

        Open("Start");

        Assert.Equal(tabs.Width, width);
    }

    [Fact]
    public void Turned_back_it_goes_on_from_where_it_is()
    {
        Area.SetViewState(Palette, 1, null);
        World.StepSeconds(0.5);
        var halfWay = Panel.RectTransformToManipulate!.AnchoredPosition.Y;

        Area.SetViewState(UIWidgets, 1, null);

        Assert.InRange(halfWay, -200, -20);
        // No step lies in between, so the values must be equal: turning back may not jump to
        // either end first.
        Assert.Equal(halfWay, Panel.RectTransformToManipulate.AnchoredPosition.Y);
    }
}
