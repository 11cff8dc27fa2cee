using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Programming;

namespace Coding.Tests.Views;

public sealed class BackgroundTests : ViewTest
{
    private static readonly Color Lit = Color.FromBytes(80, 80, 80);

    [Theory]
    [InlineData(" 1A2B3C ")]
    [InlineData("1a2b3c99")]
    public void Colors_are_six_digits(string text) =>
        Assert.Equal(Color.FromBytes(0x1a, 0x2b, 0x3c), BlockCategoryColorLibrary.HexStringToColor(text));

    [Theory]
    [InlineData(Category.UIControl, null, "Final_AdvSensor")]
    [InlineData(Category.AdvMath, null, "Final_Math")]
    [InlineData(Category.Tzr_1, null, "Final_Tzr_1")]
    [InlineData(Category.Composite, null, "Final_CompositeBlock")]
    [InlineData(Category.Composite, "Orange", "Final_Orange")]
    [InlineData(Category.Composite, "Gold", "Final_Undefined")]
    public void A_blocks_colors_follow_from_its_category(Category category, string? color, string set)
    {
        IBlockDefinition definition = color is null
            ? new InstructionBlockDefinition("Block", category, BlockShape.Regular, [], false, 1, default, 0, null)
            : MakeComposite(color);
        Assert.Equal(set, BlockCategoryColorLibrary.Instance.GetBlockColorSet(definition, "Final").Name);
    }

    [Fact]
    public void Blocks_of_one_color_share_their_materials_until_one_is_greyed_out()
    {
        var (one, other) = (FirstPieceOf("WaitForTime"), FirstPieceOf("WaitForTrue"));
        var shared = one.Material!;
        Assert.Same(shared, other.Material);

        var handler = one.Object.GetComponent<BackgroundMaterialHandler>()!;
        handler.SetSaturationLevel(0.5f);
        handler.SetSaturationLevel(0.2f);
        Assert.Equal((0.2f, 0.8f), (one.Material!["_Saturate"].Number, one.Material["_Light"].Number));
        Assert.Equal((shared, 1f), (other.Material, shared["_Saturate"].Number));

        handler.SetSaturationLevel(1);
        Assert.Same(shared, one.Material);
    }

    [Fact]
    public void A_running_block_lights_up_and_fades_back()
    {
        var piece = FirstPieceOf("WaitForTime");
        var view = piece.Object.GetComponentInParent<BlockView>()!;

        view.Highlight(true);
        Assert.Equal(Lit, piece.Color);
        view.Highlight(false);
        World.StepSeconds(0.25);
        Assert.InRange(piece.Color.R, 0.01f, Lit.R - 0.01f);
        World.StepSeconds(0.3);
        Assert.Equal(Color.Black, piece.Color);
    }

    [Theory]
    [InlineData("Start")]
    [InlineData("VisionReflectionSensor")]
    public void The_pictogram_stands_out_on_a_running_block(string typeName)
    {
        Show(BlockModelFactory.CreateBlock(typeName)).Highlight(true);

        var picture = TakePicture();
        var pixels = picture.GetPixels();
        var belowLowestWhite = Array.IndexOf(pixels, Color.White) - (2 * picture.Width);
        var shade = pixels[belowLowestWhite];
        var light = (0.2126 * Math.Pow(shade.R, 2.2)) + (0.7152 * Math.Pow(shade.G, 2.2)) + (0.0722 * Math.Pow(shade.B, 2.2));
        Assert.InRange(1.05 / (light + 0.05), 4.5, 21);
    }

    [Fact]
    public void An_armed_trigger_pulses_until_it_is_asked_again()
    {
        var piece = FirstPieceOf("StartOnTrue");
        var view = piece.Object.GetComponentInParent<BlockView>()!;

        Assert.True(view.PulseAnimation(true));
        World.StepSeconds(1);
        Assert.Equal(Lit.R, piece.Color.R, 0.02);
        World.StepSeconds(0.5);
        Assert.Equal(Lit.R / 2, piece.Color.R, 0.02);
        Assert.False(view.PulseAnimation(true));
        Assert.Equal(Color.Black, piece.Color);
    }

    [Fact]
    public void A_ghost_lies_under_each_piece_that_shows()
    {
        var (loop, inner) = (Instruction("CountLoop"), Instruction("DrivebaseBothFloat"));
        Snap(inner, loop, "inner_start_0");
        var view = Show(loop);
        var home = World.CreateObject("Ghosts", ((Component)Canvas).Transform).AddComponent<RectTransform>();

        view.SetGhostAtCurrentPosition(home);
        var ghosts = home.Children.Select(child => child.GetComponent<Image>()!).ToList();
        var literal = view.Object.GetComponentInChildren<LiteralInput>()!;
        Assert.Equal([.. view.BlockViewBackgroundHandler.AllBackgroundImages.Select(AreaOf), AreaOf(literal.BackgroundImage)], ghosts.Select(AreaOf));

        view.RemoveGhost(cleanup: false);
        Assert.All(ghosts, ghost => Assert.False(ghost.Enabled));
        view.SetGhostAtCurrentPosition(home);
        Assert.Equal((ghosts.Count, true), (home.Children.Count, ghosts[0].Enabled));
        view.RemoveGhost(cleanup: true);
        Assert.Empty(home.Children);
    }

    [Fact]
    public void A_program_colors_the_block_that_it_belongs_to()
    {
        var view = Show(BlockModelFactory.CreateBlock(MakeComposite("Orange")));
        var panel = view.BlockViewBackgroundHandler.AllSignalImages![0];

        ((ISignallingView)view).SetSignalColor(Lit);
        Assert.Equal(Lit, panel.Color);
        ((ISignallingView)view).ResetSignalColor();
        Assert.Equal(0, panel.Color.A);
    }

    private static ICompositeBlockDefinition MakeComposite(string color) => BlockModelFactory.CreateCompositeBlockDefinition(new()
    {
        blockType = BlockType.Instruction, category = Category.Composite, typeName = "Mine", colorName = color, resourceScope = new ResourceScope(),
    });

    private static Image FirstPieceOf(string typeName) =>
        Show(BlockModelFactory.CreateBlock(typeName)).BlockViewBackgroundHandler.AllBackgroundImages[0];

    private static (float Left, float Bottom, float Width, float Height) AreaOf(Image image)
    {
        Span<System.Numerics.Vector3> corners = stackalloc System.Numerics.Vector3[4];
        image.RectTransform.GetWorldCorners(corners);
        return (MathF.Round(corners[0].X, 3), MathF.Round(corners[0].Y, 3), MathF.Round(corners[2].X, 3), MathF.Round(corners[2].Y, 3));
    }
}
