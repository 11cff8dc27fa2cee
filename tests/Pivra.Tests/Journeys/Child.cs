using System.Numerics;
using Desktop;
using Engine.Input;
using Engine.Objects;
using Halix;
using Pivra.Services.Sync;
using Pivra.Tests.Services;

namespace Pivra.Tests.Journeys;

/// <summary>A child who knows what it wants. It only looks at the screen, and acts on the app by pointer and keys alone.</summary>
internal sealed partial class Child(HeadlessApp app)
{
    private const double Glance = 0.2;

    /// <summary>Two quicker taps at one place would be a double click, of which only the first counts for what it opens.</summary>
    private const double Thought = 0.4;

    private const double Patience = 30;

    private World World => app.World;

    /// <summary>Taps count neither between scenes nor while the menu plays one of its shows.</summary>
    private bool IsShowOn => SceneChanger.Instance.IsChanging || app.IsAt(EScene.Lobby) && !UIManager.Instance.InputEnabled;

    /// <summary>Each when it can be touched and has come to rest.</summary>
    public void Tap(params string[] names)
    {
        foreach (var name in names)
            Tap(() => World.PointOn(name));
    }

    /// <summary>Again and again, at one place, whatever comes there.</summary>
    public void Hammer(string name)
    {
        var place = Aim(() => World.PointOn(name));
        for (var tap = 0; tap < 12; tap++)
        {
            World.Click(place);
            World.StepSeconds(tap % 2 * Glance);
        }
    }

    /// <summary>For as long as it takes to unlock it.</summary>
    public void Hold(string name)
    {
        var place = Aim(() => World.PointOn(name));
        World.PressMouse(place);
        World.StepSeconds(2.5);
        World.ReleaseMouse(place);
        World.StepSeconds(2);
    }

    /// <summary>In place of what the open field holds.</summary>
    public void Type(string text)
    {
        World.StepSeconds(1);
        World.Strike(KeyCode.A, held: KeyCode.LeftControl);
        World.Type(text);
        World.Strike(KeyCode.Enter);
    }

    /// <summary>Slides the lobby's table until the model is in the middle, and taps it.</summary>
    public void Choose(ModelType model)
    {
        app.Until(() => app.IsAt(EScene.Lobby) && LobbyCameraController.Instance.IsClickEnabled);
        var middle = World.Screen.Size / 2;
        for (var slides = 0; slides < 20 && Aim(Feet).X - middle.X is var way && Math.Abs(way) > middle.X * 0.8f; slides++)
        {
            var end = middle - new Vector2(Math.Sign(way) * middle.X * 0.6f, 0);
            World.Drag(middle, end, end);
        }

        Tap(Feet);

        Vector2 Feet() => LobbyCameraController.Instance.LobbyCamera.WorldToScreen(LobbyRoot.Instance.GetModelButton(model)!.ClickPosition).AsVector2();
    }

    /// <summary>The tile that bears this name.</summary>
    public void TapProject(string name) =>
        Tap(() => World.PointOn(World.FindComponents<UIProjectActivityButton>().Single(tile => tile.NameTag.Label.Text == name).ActivityButton));

    /// <summary>The friend's card in the share panel.</summary>
    public void TapFriend(string name) => Tap(() => World.PointOn(World.FindComponents<FriendListItem>().Single(card => card.NickName.Text == name)));

    /// <summary>Turns the pages of the building instructions until they are gone.</summary>
    public void Build()
    {
        app.Until(() => app.IsAt(EScene.CodeCanvas));
        var next = Aim(() => World.PointOn("Instructions/Next"));
        app.Until(() =>
        {
            World.Click(next);
            World.StepSeconds(Glance);
            return World.Spy("Instructions/Next") is not { } key || Vector2.Distance(key, next) > 10;
        });
    }

    /// <summary>Presses the hub's button, and waits until no dialog is left over the canvas.</summary>
    public void Connect()
    {
        app.Until(() => app.IsAt(EScene.CodeCanvas));
        app.Hub.SwitchOn();
        app.Until(() => app.Hub.IsConnected && !UIManager.Instance.Get<UIConnectionPanel>()!.Dialog.IsVisible && StateManager.Instance.CurrentFlowState > FlowState.Connection);
    }

    public void LeaveCanvas()
    {
        Tap("Way back/Back");
        app.Until(() => app.IsAt(EScene.Lobby));
    }

    /// <summary>Backs out of a model's menu, however deep in it.</summary>
    public void LeaveMenu()
    {
        while (LobbyRoot.Instance.SelectedModelButton is not null)
        {
            Tap("Lobby back button/Back");
            World.StepSeconds(1.5);
        }
    }

    /// <summary>With a parent at the gate. A name that the login page doesn't list gets a new account.</summary>
    /// <param name="way">The buttons that lead to the gate; none for those of the lobby's corner.</param>
    public void LogIn(string name, params string[] way)
    {
        Tap(way.Length > 0 ? way : ["Login/Account", "Account panel/Log in"]);
        app.Until(() => World.FindComponent<Kivo.Core.UI.ParentalGateWindow>() is not null);
        World.StepSeconds(1);
        World.AnswerGate(rightly: true);

        using var tab = new TabVisit(app);
        if (tab.World.Spy("Accounts/" + name) is { } row)
        {
            tab.World.Click(row);
        }
        else
        {
            tab.World.Type(name);
            tab.World.Tap("Create");
        }

        tab.Pass(frames: 2);
    }

    private void Tap(Func<Vector2> aim)
    {
        World.Click(Aim(aim));
        World.StepSeconds(Thought);
    }

    /// <param name="aim">Throws while the thing can't be touched, and says why.</param>
    private Vector2 Aim(Func<Vector2> aim)
    {
        Vector2? before = null;
        for (var end = World.Clock.Time + Patience; World.Clock.Time < end; World.StepSeconds(Glance))
        {
            var now = IsShowOn ? null : Sight.Spy(aim);
            if (now is { } point && before is { } earlier && Vector2.Distance(point, earlier) < 3)
                return point;
            before = now;
        }

        throw new TimeoutException($"What lies at {aim()} doesn't come to rest.");
    }
}
