/*
 * Checks how a HelpInvoker holds back a press until it is clear whether it becomes a tap, a drag
 * or a long press. The constructor puts the invoker on an image below a Listener, which notes each
 * pointer event that is passed up to it. Tests that expect help add the host's request event to
 * the same list, so one sequence shows both help ids and events in the order they came. Presses of
 * 1.8 seconds still count as taps, while 2.1 seconds bring help.
 */
using System.Numerics;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Canvases;

public sealed class HelpInvokerTests : CanvasTest
{
    private readonly List<string> heard = [];
    private readonly ZIBInterface host;

    public HelpInvokerTests()
    {
        host = World.StartFacade();
        // The listener writes into the test's own list, which is what lets help requests and
        // pointer events be compared in one order.
        var above = World.CreateObject("Panel").AddComponent<Engine.Ui.Canvas>().Transform.AddChild<Listener>("Above", made => made.Heard = heard);
        above.Transform.AddChild<Image>("Block").Object.AddComponent<HelpInvoker>(made => made.HelpId = "MotorPower");
        World.Step();
    }

    [Fact]
    public void A_tap_reaches_what_lies_above_at_its_release()
    {
        World.PressMouse(Middle);
        World.StepSeconds(1.8);
        // Still nothing after 1.8 seconds: even the press itself is withheld, and all four events
        // follow together at the release. The wait afterwards shows that none comes twice.
        Assert.Empty(heard);

        World.ReleaseMouse(Middle);
        Assert.Equal(["down", "potential drag", "up", "click"], heard);
        World.StepSeconds(2);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_long_press_asks_for_help_and_is_no_tap()
    {
        host.OnHelpAssistanceRequest += heard.Add;
        World.PressMouse(Middle);
        World.StepSeconds(0.1);
        Assert.False(Spinner.BackgroundImage.Enabled);
        World.StepSeconds(1);
        // After 1.1 seconds in all, about half of the time is over, and the ring is half full when
        // rounded to one decimal.
        Assert.Equal((true, 0.5f), (Spinner.BackgroundImage.Enabled, MathF.Round(Spinner.SpinnerImage.FillAmount, 1)));

        World.StepSeconds(1);
        // Only the help id is in the list, so the listener has not been told of the press that led
        // to it.
        Assert.Equal(["MotorPower"], heard);
        Assert.False(Spinner.IsActive);
    }

    [Theory]
    [InlineData(0.5, "")]
    [InlineData(2.1, "MotorPower ")]
    public void A_drag_goes_on_to_what_lies_above(double held, string help)
    {
        host.OnHelpAssistanceRequest += heard.Add;
        World.PressMouse(Middle);
        World.StepSeconds(held);
        World.MoveMouse(Middle + new Vector2(20, 0));
        World.StepSeconds(3);

        // The expected help ends in a space so that it can stand before the events. A drag after
        // half a second asks for no help, even though the pointer stays down for three more; one
        // after 2.1 seconds still reaches the listener in full.
        Assert.Equal(help + "down potential drag begin drag drag", string.Join(' ', heard));
        Assert.False(Spinner.IsActive);
    }

    [Fact]
    public void While_a_strip_is_being_copied_there_is_no_long_press()
    {
        var original = Instruction("Start");
        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(original, new Vector2(20), CanvasHandler.Instance.CurrentProgrammingCanvasView);
        // From here on the duplicator waits for a strip to be chosen, and the press below goes to
        // the listener at once.
        StripDuplicator.DuplicateStrip(new PointerEventData(null), original);
        host.OnHelpAssistanceRequest += heard.Add;

        World.PressMouse(Middle);
        World.StepSeconds(2.5);

        Assert.Equal(["down"], heard);
    }

    /// <summary>
    /// Looked up on each use and with inactive objects included, since the spinner is also asked
    /// for when it is not showing.
    /// </summary>
    private LongPressSpinner Spinner => World.FindComponents<LongPressSpinner>(withInactive: true).Single();

    private sealed class Listener : UiComponent, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPotentialDragHandler, IBeginDragHandler, IDragHandler
    {
        public List<string> Heard { get; set; } = [];

        public void OnPointerDown(PointerEventData eventData) => Heard.Add("down");

        public void OnPointerUp(PointerEventData eventData) => Heard.Add("up");

        public void OnPointerClick(PointerEventData eventData) => Heard.Add("click");

        public void OnInitializePotentialDrag(PointerEventData eventData) => Heard.Add("potential drag");

        public void OnBeginDrag(PointerEventData eventData) => Heard.Add("begin drag");

        public void OnDrag(PointerEventData eventData) => Heard.Add("drag");
    }
}
