using System.Numerics;
using Cardboard;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Services.Social;

namespace StandIns.Services.Browser;

/// <summary>The look of the browser tab, in a world of its own.</summary>
public static class TabScene
{
    public const int Width = 540;
    public const int Height = 720;

    public static void Build(World world, BrowserTab tab)
    {
        world.CreateObject("Tab events").AddComponent<EventSystem>();
        world.CreateObject("Tab camera").AddComponent<Camera>(camera => camera.ClearColor = Paints.Table);
        var canvas = world.Canvas("Tab", CanvasOrder.System, room: new Vector2(Width, Height));
        canvas.Table();
        var column = canvas.Place("Column").Center(width: Width, height: Height).Column(Sizes.Gap, Border.All(Sizes.Gap));
        AddBar(column, tab);
        column.Following(() =>
        {
            if (world.Input.Keyboard.TakePress(KeyCode.Escape))
                tab.Close();
        });

        var frame = column.Place("Frame").GrowHigh();
        Page? shown = null;
        frame.Following(() =>
        {
            if (tab.Page is { } page && !ReferenceEquals(page, shown))
                world.Build(() => Show(frame, shown = page));
        });

        var notice = column.Place("Notice").Sized(height: 40);
        notice.Patch("Paint", Paints.Yellow);
        notice.Text("Text", "Simulated: no password, and nothing leaves this computer.", Letters.Small.Centered.OneLine).Stretch(left: Sizes.Tight, right: Sizes.Tight);
    }

    internal static Image Avatar(this Component parent, string userId, float size) =>
        parent.Picture("Avatar", new Sprite(new Avatar(userId).Draw())).Square(size).PassingHits();

    private static void AddBar(Component column, BrowserTab tab)
    {
        var bar = column.Place("Bar").Row(Sizes.Gap).Sized(height: Sizes.Line);
        bar.Button("Close", Sign.Close, Paints.Grey).Square(Sizes.Line).OnClick(tab.Close);
        var address = bar.Well("Address").Sized(height: Sizes.LeastTap).GrowWide();
        address.Picture(Sign.Lock, size: 20).Left(left: Sizes.Gap);
        address.Text("Text", "", Letters.Small.OneLine).Stretch(left: 44, right: Sizes.Gap).Showing(() => tab.Address, shown => shown?.Host + shown?.AbsolutePath);
    }

    private static void Show(RectTransform frame, Page page)
    {
        frame.World.DestroyNow(frame.Find("Page")?.Object);
        var paper = frame.Paper("Page").Stretch();
        if (page is LoginPage login)
            new LoginSheet(login).Build(paper);
        else if (page is NotePage note)
            Write(paper, note);
    }

    private static void Write(RectTransform paper, NotePage note)
    {
        paper.Column(Sizes.Wide, Border.All(Sizes.Wide), across: Align.Center, along: Align.Center);
        if (note.UserId is { } user)
            paper.Avatar(user, size: 144);
        else
            paper.Picture(note.Sign, size: 80).Tinted(Paints.Blue);
        paper.Text("Heading", note.Heading, Letters.Heading.Centered);
        paper.Text("Text", note.Text, Letters.Body.Centered);
        paper.Button("Go", Sign.Tick, Paints.Green).Captioned(note.Button).OnClick(note.Press);
    }
}
