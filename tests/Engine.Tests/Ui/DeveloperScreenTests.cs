/*
 * Checks the developer windows, whose panel describes its whole content anew in Draw and takes the
 * changed state from what the calls return. Console is such a panel: it keeps place, clicks,
 * switch and scroll position between draws, and the tests read them back. Panel coordinates count
 * down from the top while the pointer's count up from the bottom, hence the 600 minus y in pointer
 * positions. The constructor shows the console and steps twice before a test begins.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Input;
using Engine.Objects;
using Engine.Tests.Input;
using Engine.Ui.Controls;
using Engine.Ui.Developer;

namespace Engine.Tests.Ui;

public sealed class DeveloperScreenTests
{
    private readonly TestScreen screen = new();
    private readonly Console console;

    public DeveloperScreenTests()
    {
        console = screen.World.CreateObject("console").AddComponent<Console>();
        DeveloperScreen.Show(console);
        screen.World.Step(2);
    }

    [Fact]
    public void Buttons_and_toggles_answer_in_the_frame_of_their_click()
    {
        screen.World.Click(new(120, 600 - 130));
        Assert.Equal((1, false), (console.Clicks, console.IsOn));
        screen.World.Click(new(200, 600 - 130));
        Assert.Equal((1, true), (console.Clicks, console.IsOn));
        // One more step must not count the same click again or flip the toggle back.
        screen.World.Step();
        Assert.Equal((1, true), (console.Clicks, console.IsOn));
    }

    [Fact]
    public void A_window_moves_by_its_title_and_catches_pointers_only_where_it_is()
    {
        var clicks = 0;
        // The button fills the screen beneath the window, so it hears exactly the clicks that the
        // window lets through.
        screen.Add("ground", new(0, 0, 800, 600)).AddComponent<Button>().Clicked += () => clicks++;
        screen.World.Click(new(200, 600 - 200));
        Assert.Equal(0, clicks);

        // The title is dragged by 300 to the right and 200 down, which takes the window from (100,
        // 100) to (400, 300) and uncovers the spot clicked before.
        screen.World.Drag(new Vector2(150, 600 - 105), new(450, 600 - 305));
        Assert.Equal(new Rect(400, 300, 200, 150), console.Place);
        screen.World.Click(new(200, 600 - 200));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void It_is_drawn_again_only_when_it_says_something_new()
    {
        screen.DrawFrame();
        screen.World.Step();
        Assert.False(screen.World.Display.IsOutdated);

        console.Title = "News";
        // The new title reaches the display only when the panel is drawn again, so the step has to
        // come first.
        screen.World.Step();
        Assert.True(screen.World.Display.IsOutdated);
    }

    [Fact]
    public void A_list_follows_its_end_and_the_wheel()
    {
        console.Lines = 50;
        screen.World.Step(2);
        // The bounds leave room for the font: with 90 units visible, 50 lines reach them when a
        // line is about 12 to 26 high.
        Assert.InRange(console.Position, 500, 1200);

        var end = console.Position;
        screen.World.MoveMouse(new(200, 600 - 200));
        screen.World.TurnWheel(1);
        // One notch scrolls by 30. Five notches down would go 150 further, but the list stops at
        // its end.
        Assert.Equal(end - 30, console.Position);
        screen.World.TurnWheel(-5);
        Assert.Equal(end, console.Position);
    }

    private sealed class Console : Component, IDeveloperPanel
    {
        public Rect Place { get; private set; } = new(100, 100, 200, 150);

        public int Clicks { get; private set; }

        public bool IsOn { get; private set; }

        public string Title { get; set; } = "Console";

        public int Lines { get; set; }

        /// <summary>
        /// Starts beyond any real end, so the first Scroll call brings it back to the end of the
        /// list. It stays untouched while there are no lines.
        /// </summary>
        public float Position { get; private set; } = float.MaxValue;

        public void Draw(DeveloperGui gui) => Place = gui.Window(1, Place, Title, () =>
        {
            gui.Row(() =>
            {
                if (gui.Button("Clear", 50))
                    Clicks++;
                IsOn = gui.Toggle(IsOn, "Collapse", 100);
            });
            if (Lines > 0)
                Position = gui.Scroll(Position, 190, 90, () => WriteLines(gui));
        });

        private void WriteLines(DeveloperGui gui)
        {
            for (var i = 0; i < Lines; i++)
                gui.Text($"Line {i}");
        }
    }
}
