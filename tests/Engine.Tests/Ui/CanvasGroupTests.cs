using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Engine.Tests.Ui;

/// <summary>A group with one picture, a hundred pixels to the right of the middle of a small screen.</summary>
public sealed class CanvasGroupTests
{
    private const int Size = 40;

    private static readonly Dictionary<string, Action<CanvasGroupTests>> Changes = new()
    {
        ["the group moves"] = test => test.group.AnchoredPosition = Vector2.Zero,
        ["the group grows"] = test => test.group.SizeDelta = new Vector2(300, 10),
        ["its parent grows"] = test => test.shelf.SizeDelta = new Vector2(300, 10),
        ["its picture moves"] = test => test.picture.AnchoredPosition = new Vector2(-100, 0),
        ["its picture grows"] = test => test.picture.SizeDelta = new Vector2(300, 0),
        ["another picture comes"] = test => test.AddPicture(),
        ["another picture is switched on"] = test => test.hidden.Object.SetActive(true),
    };

    private readonly World world = TestWorld.Create();
    private readonly RectTransform shelf;
    private readonly RectTransform group;
    private readonly RectTransform picture;
    private readonly RectTransform hidden;

    public CanvasGroupTests()
    {
        world.Screen = new Screen(Size, Size, 160);
        shelf = world.CreateObject("canvas").AddComponent<Canvas>().Transform.AddChild<RectTransform>("shelf");
        shelf.SizeDelta = new Vector2(10, 10);
        group = shelf.AddChild<CanvasGroup>("group").RectTransform;
        (group.AnchorMin, group.AnchorMax) = (Vector2.Zero, Vector2.One);
        (group.SizeDelta, group.AnchoredPosition) = (Vector2.Zero, new Vector2(100, 0));
        picture = group.AddChild<Image>("picture").RectTransform;
        picture.Fill();

        hidden = AddPicture();
        hidden.Object.SetActive(false);
    }

    public static TheoryData<string> ChangeNames => [.. Changes.Keys];

    [Theory]
    [MemberData(nameof(ChangeNames))]
    public void What_was_out_of_sight_shows_and_takes_hits_once_it_reaches_into_view(string change)
    {
        for (var frame = 0; frame < 2; frame++)
            Assert.Equal((Color.Black, 0), SeenInTheMiddle());

        Changes[change](this);

        Assert.Equal((Color.White, 1), SeenInTheMiddle());
    }

    [Fact]
    public void What_is_clear_takes_hits()
    {
        var clear = AddPicture().Object.AddComponent<CanvasGroup>(made => made.Alpha = 0);
        for (var frame = 0; frame < 2; frame++)
            Assert.Equal((Color.Black, 1), SeenInTheMiddle());

        clear.Alpha = 1;
        Assert.Equal((Color.White, 1), SeenInTheMiddle());
    }

    [Fact]
    public void A_group_that_holds_only_text_shows_when_the_one_around_it_fades_in()
    {
        var clear = shelf.Parent!.AddChild<CanvasGroup>("clear", made => made.Alpha = 0);
        var inner = clear.Transform.AddChild<CanvasGroup>("inner").RectTransform;
        inner.AnchoredPosition = new Vector2(100, 0);
        inner.AddChild<Label>("text", made =>
        {
            (made.Text, made.TakesHits) = ("I", false);
            made.Style = made.Style with { Size = 60, Vertical = VerticalAlignment.Middle, Horizontal = HorizontalAlignment.Center };
            made.RectTransform.AnchoredPosition = new Vector2(-100, 0);
        });
        Assert.Equal((Color.Black, 0), SeenInTheMiddle());

        clear.Alpha = 1;
        Assert.Equal((Color.White, 0), SeenInTheMiddle());
    }

    [Fact]
    public void A_group_that_was_scaled_to_nothing_shows_when_it_pops_up()
    {
        var popUp = AddPicture();
        popUp.Object.AddComponent<CanvasGroup>();
        popUp.LocalScale = Vector3.Zero;
        Assert.Equal((Color.Black, 0), SeenInTheMiddle());

        popUp.LocalScale = Vector3.One;
        Assert.Equal((Color.White, 1), SeenInTheMiddle());
    }

    [Fact]
    public void Out_of_sight_it_is_drawn_again_only_after_a_change()
    {
        var part = group.AddChild<Counting>("part");
        for (var frame = 0; frame < 3; frame++)
            SeenInTheMiddle();
        Assert.Equal(1, part.Draws);

        group.AnchoredPosition += new Vector2(5, 0);
        SeenInTheMiddle();
        Assert.Equal(1, part.Draws);

        picture.AnchoredPosition += new Vector2(5, 0);
        SeenInTheMiddle();
        Assert.Equal(2, part.Draws);
    }

    private (Color Pixel, int Hits) SeenInTheMiddle()
    {
        var hits = new List<Hit>();
        var pixel = world.Display.Capture()[Size / 2, Size / 2];
        world.Views.FindHits(new Vector2(Size / 2), hits);
        return (pixel, hits.Count);
    }

    /// <summary>In the middle of the screen.</summary>
    private RectTransform AddPicture()
    {
        var added = group.AddChild<Image>("added").RectTransform;
        (added.SizeDelta, added.AnchoredPosition) = (new Vector2(10, 10), new Vector2(-100, 0));
        return added;
    }

    private sealed class Counting : Graphic
    {
        public int Draws { get; private set; }

        protected override void Draw(Painter painter, float opacity) => Draws++;
    }
}
