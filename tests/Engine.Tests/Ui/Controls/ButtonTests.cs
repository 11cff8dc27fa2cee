using System.Numerics;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Tests.Input;
using Engine.Ui;
using Engine.Ui.Controls;

namespace Engine.Tests.Ui.Controls;

public sealed class ButtonTests
{
    private static readonly Vector2 Place = new(50, 50);

    private readonly TestScreen screen = new();
    private readonly EngineObject panel;
    private readonly Button button;
    private int clicks;

    public ButtonTests()
    {
        panel = screen.Add("panel", new(0, 0, 400, 400));
        button = screen.Add("button", new(0, 0, 100, 100), panel).AddComponent<Button>();
        button.Clicked += () => clicks++;
    }

    [Fact]
    public void It_clicks_only_while_it_and_all_groups_above_it_are_interactable()
    {
        var group = panel.AddComponent<CanvasGroup>();
        screen.World.Click(Place);
        Assert.Equal(1, clicks);

        group.IsInteractable = false;
        screen.World.Click(Place);
        EventKinds.Submit.Send(button.Object, new EventData(screen.Events));
        Assert.Equal((1, ControlState.Disabled), (clicks, button.State));

        group.Enabled = false;
        button.Interactable = false;
        screen.World.Click(Place);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Its_state_follows_the_pointer()
    {
        screen.World.MoveMouse(Place);
        Assert.Equal(ControlState.Hovered, button.State);
        screen.World.PressMouse(Place);
        Assert.Equal(ControlState.Pressed, button.State);
        screen.World.MoveMouse(new(300, 300));
        Assert.Equal(ControlState.Resting, button.State);
        screen.World.MoveMouse(Place);
        Assert.Equal(ControlState.Pressed, button.State);
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        Assert.Equal(ControlState.Resting, button.State);

        screen.World.ReleaseMouse(new(300, 300));
        screen.World.MoveMouse(Place);
        Assert.Equal(ControlState.Hovered, button.State);
        screen.World.Input.Push(InputRecord.MouseLeft());
        screen.World.Step();
        Assert.Equal(ControlState.Resting, button.State);
    }

    [Fact]
    public void A_submit_shows_a_press_and_clicks()
    {
        EventKinds.Submit.Send(button.Object, new EventData(screen.Events));
        Assert.Equal((1, ControlState.Pressed), (clicks, button.State));
        screen.World.StepSeconds(0.2);
        Assert.Equal(ControlState.Resting, button.State);
    }
}
