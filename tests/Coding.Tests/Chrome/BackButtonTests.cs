/*
 * Checks the global back button, which keeps a stack of actions and runs the latest one on a tap
 * or on Escape. Each test fills the stack through Push, whose actions write their names into a
 * shared list, so that the list shows which entries ran and in what order. Push also returns the
 * cancel action, which takes its entry off without running it.
 */
using Engine.Input;
using Modules.Common.Input;
using Programming;
using ZIB.Customization.Views;

namespace Coding.Tests.Chrome;

public sealed class BackButtonTests : ProjectTest
{
    private readonly List<string> left = [];
    private readonly GlobalBackButtonPresenter back;

    public BackButtonTests() => back = new GlobalBackButtonPresenter(new GlobalBackButtonViewFactory(), new GlobalBackButtonModel(KeyboardInputManager.Instance));

    /// <summary>
    /// Finds active views only, so a button that has been hidden counts as gone.
    /// </summary>
    private List<GlobalBackButtonView> Shown => World.FindComponents<GlobalBackButtonView>();

    [Fact]
    public void Button_and_escape_leave_the_latest_first_and_the_button_goes_with_the_last()
    {
        Push("A");
        Push("B");

        World.Tap("GlobalBack");
        World.StepSeconds(0.5);
        // One entry is left, so the button has to stay; it goes only after Escape has run that one
        // too.
        Assert.Single(Shown);
        World.Strike(KeyCode.Escape);
        World.StepSeconds(0.5);

        Assert.Equal(["B", "A"], left);
        Assert.Empty(Shown);
    }

    [Fact]
    public void A_double_click_is_one_step_back()
    {
        Push("A");
        Push("B");

        World.Tap("GlobalBack");
        World.StepSeconds(0.3);
        // The second tap comes 0.3 seconds after the first and is ignored, though A is still
        // waiting. Half a second, as elsewhere here, is enough for two steps.
        World.Tap("GlobalBack");

        Assert.Equal(["B"], left);
    }

    [Fact]
    public void Any_entry_can_be_taken_off_and_only_its_own_cancel_action_hides_the_button()
    {
        var (cancelA, cancelB, cancelC) = (Push("A"), Push("B"), Push("C"));

        cancelB();
        back.RemoveCancelAction(cancelC);
        World.Strike(KeyCode.Escape);
        // B and C were taken off in two different ways, neither of which runs them, so Escape gets
        // to A directly.
        Assert.Equal(["A"], left);

        back.RemoveCancelAction(Push("D"));
        World.StepSeconds(0.5);
        // The stack is empty again, but removal through RemoveCancelAction leaves the button
        // showing. Calling E's own cancel action below hides it.
        Assert.Single(Shown);

        Push("E")();
        World.StepSeconds(0.5);
        // A has already run, so its cancel action has nothing left to take off; it must neither
        // fail nor log an error.
        cancelA();
        Assert.Empty(Shown);
        Assert.Empty(World.Log.Errors);
    }

    [Fact]
    public void It_waits_for_what_may_not_be_interrupted()
    {
        Push("A");
        InteractionLifespan.SetInteraction(new UIBlockWidgetPanel.BlockWidgetInteraction());
        World.Tap("GlobalBack");
        Assert.Empty(left);

        // Leaves more time between the taps than the span in which a second one is ignored.
        World.StepSeconds(1);
        InteractionLifespan.SetInteraction(null);
        World.Tap("GlobalBack");
        Assert.Equal(["A"], left);
    }

    [Fact]
    public void A_view_that_takes_the_place_of_a_shown_one_is_there_at_once()
    {
        Push("A");
        var old = Shown.Single();

        // The new view is checked and tapped after a single step, without the half second that
        // Push allows for the button to appear.
        back.SetViewFactory(new GlobalBackButtonViewFactory());
        World.Step();

        Assert.NotSame(old, Shown.Single());
        World.Tap("GlobalBack");
        Assert.Equal(["A"], left);
    }

    private Action Push(string name)
    {
        var cancel = back.PushAction(() => left.Add(name));
        World.StepSeconds(0.5);
        return cancel;
    }
}
