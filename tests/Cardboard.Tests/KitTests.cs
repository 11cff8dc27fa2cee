/*
 * Checks the look and behaviour of the cardboard widgets: contrast of text, a button's press, a
 * dialog's states, picture sizes and a long drop-down list. Each test gets a fresh world with an
 * event system, which the simulated mouse needs, and a canvas to build on. Input goes in through
 * the world, and effects that take time are looked at after stepping it.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;

namespace Cardboard.Tests;

public sealed class KitTests : IDisposable
{
    private readonly World world = TestWorld.Create();
    private readonly Canvas canvas;

    public KitTests()
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        canvas = world.Canvas("Canvas", CanvasOrder.Panels);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void Text_can_be_read_on_every_paint_and_surface()
    {
        // The usual accessibility minimum for normal text. The upper bound of 21 is the ratio of
        // black to white, the highest there is, so in practice the lower bound decides.
        const float readable = 4.5f;
        Color[] grounds = [Paints.Blue, Paints.Green, Paints.Red, Paints.Yellow, Paints.Orange, Paints.Purple, Paints.Grey, Paints.Pale, Paints.Paper, Paints.Board, Paints.Table];

        Assert.All(grounds, ground => Assert.InRange(Paints.Contrast(ground, Paints.Over(ground)), readable, 21));
        Assert.InRange(Paints.Contrast(Paints.Paper, Paints.FaintInk), readable, 21);
    }

    [Fact]
    public void A_button_goes_down_in_the_frame_of_the_press_and_comes_back()
    {
        var clicks = 0;
        var face = canvas.Button("Go", Sign.Play).OnClick(() => clicks++).Face();
        world.Step();

        world.PressMouse(world.PointOn("Go"));
        // The test takes no step of its own after the press, so the face has to be down already
        // and not at the end of a motion.
        Assert.True(face.Top.AnchoredPosition.Y < -3);
        world.ReleaseMouse(world.PointOn("Go"));
        // Takes the pointer off the button, so that the face is checked at rest.
        world.MoveMouse(Vector2.Zero);
        world.StepSeconds(Motions.Usual);

        Assert.Equal((1, Vector2.Zero), (clicks, face.Top.AnchoredPosition));
    }

    [Fact]
    public void A_dialog_is_unseen_until_it_is_shown_and_every_state_comes_to_its_end()
    {
        var dialog = canvas.Dialog("Dialog");
        var animator = dialog.Root.Animated(Plans.Dialog);

        // The null entry checks the dialog before any trigger; the second Show checks that a
        // dialog that was hidden can come back.
        foreach (var (trigger, alpha) in ((string?, float)[])[(null, 0), (Plans.Show, 1), (Plans.Hide, 0), (Plans.Show, 1)])
        {
            if (trigger != null)
                animator.SetTrigger(trigger);
            world.StepSeconds(Motions.Slow);
            Assert.True(animator.Current.NormalizedTime >= 1);
            Assert.Equal(alpha, dialog.Root.GetComponent<CanvasGroup>()!.Alpha);
        }

        Assert.Equal(Vector3.One, dialog.Board.LocalScale);
    }

    [Fact]
    public void Its_pictures_keep_their_size_on_a_canvas_of_another_density()
    {
        // Set before the picture is made, so that its size has to be worked out with this density
        // and still come to 52 by 56.
        canvas.GetComponent<CanvasScaler>()!.ReferencePixelsPerUnit = 25;

        Assert.Equal(new Vector2(52, 56), canvas.Picture("Knob").RectTransform.Size);
    }

    [Fact]
    public void A_missing_picture_is_named() =>
        Assert.Contains("Lobby/Nothing", Assert.Throws<FileNotFoundException>(() => canvas.Picture("Lobby/Nothing")).Message);

    [Fact]
    public void A_long_list_opens_within_the_screen_and_its_last_option_can_be_reached()
    {
        var dropDown = canvas.DropDown("Numbers");
        // Numbers 0 to 26, so the text of the last option equals its index.
        dropDown.Options = [.. Enumerable.Range(0, 27).Select(number => $"{number}")];
        world.Step();

        world.Tap("Numbers");
        // The wheel acts on what is under the pointer, so the pointer goes over the open list
        // first.
        world.MoveMouse(world.PointOn("Options"));
        world.TurnWheel(-100);
        world.StepSeconds(1);
        world.Tap(world.FindComponents<Label>().Last(label => label.Text == "26").Transform.Parent!);

        Assert.Equal(26, dropDown.Value);
    }
}
