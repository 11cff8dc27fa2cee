using System.Globalization;
using Cardboard;

namespace Halix;

/// <summary>A card that hangs from a clothes peg. Each of its motions has a layer of its own, so that they add up.</summary>
internal static class ActivityTileBuilder
{
    public const float Height = 372;

    private const float Width = 350;
    private const int Places = 8;

    private static readonly Color[] PegPaints = [Paints.Red, Paints.Blue, Paints.Green, Paints.Purple];
    private static readonly Color[] BlockPaints = [Color.FromHex("#db7d0e"), Color.FromHex("#287d20"), Color.FromHex("#0097f9")];
    private static readonly Curve DyingSwing = MenuMotions.Through((0, 0), (0.35f, 1), (0.6f, -0.7f), (0.82f, 0.3f), (1, 0));

    public static Template Tile { get; } = new("Activity", Build);

    private static void Build(EngineObject home)
    {
        var root = home.Place().Sized(Width, Height).AtLeast(width: 80).PivotAt(0.5f, 1).Pressable(shrinksBy: 0.03f);
        var sliding = root.Place("Sliding").Top(width: Width, height: Height);

        // A long row makes its tiles narrower, and the cards shrink with them.
        sliding.Following(() => sliding.Scaled(MathF.Min(1, root.Width / Width)));
        var chosen = sliding.Layer("Chosen");
        var swinging = chosen.Layer("Swinging");
        var wiggling = swinging.Layer("Wiggling");
        var card = wiggling.Paper("Card").Stretch();

        var photo = card.Place("Photo").Top(top: 34, width: 312, height: 234);
        photo.Area("Blank", Paints.Pale.WithAlpha(0.4f)).Inset(6).PassingHits();
        var picture = photo.Picture("Picture", sprite: null).Center(width: 312, height: 234);
        var blocks = Blocks(card);
        var padlock = LockBuilder.Build(photo, root, span: 410);

        var tile = root.AsShellButton<ActivityButton>().Sounding(EAudioClip.ActivitySelectionEnter);
        (tile.ActivityImage, tile.ActivityUnlockIcon, tile.GreyscaleModifier) = (picture, blocks, picture.Colouring());
        (tile.LockedImage, tile.UnlockAnimator) = (padlock.Object, padlock);
        tile.Decorations = ForEachPlace((paint, number) => card.NumberSticker(paint, number).BottomLeft(left: 12, bottom: 16));
        tile.Clamps = ForEachPlace((paint, _) => wiggling.Picture("Menu/Peg").Top(top: -52).Tinted(Color.Lerp(paint, Color.White, 0.15f)));

        tile.SwingInModifier = swinging.Swinging(degrees: 9, seconds: 1.3f, DyingSwing);
        tile.AvailableModifier = wiggling.Swinging(degrees: 3.5f, seconds: 0.8f);
        (tile.AvailableModifier.IsLoopable, tile.AvailableModifier.DelayInLoop, tile.AvailableModifier.Delay) = (true, true, 1.1f);
        tile.SelectedModifiers = [chosen.With<UIScaleModifier>(made => (made.From, made.To, made.Duration, made.Curve) = (1, 1.13f, Motions.Slow, Motions.Springy))];
        tile.NotSelectedModifiers = [swinging.With<UIScaleModifier>(made => (made.From, made.To, made.Duration, made.Curve) = (1, 0.9f, Motions.Slow, Easing.ThereAndBack))];
        tile.TransitionModifier = sliding.With<UITranslateModifier>(made => (made.Duration, made.Curve) = (0.6f, Easing.In));
    }

    private static RectTransform Layer(this RectTransform parent, string name) => parent.Place(name).Stretch().PivotAt(0.5f, 1);

    private static EngineObject[] ForEachPlace(Func<Color, string, Component> build) =>
        [.. Enumerable.Range(0, Places).Select(place => build(PegPaints[place % PegPaints.Length], (place + 1).ToString(CultureInfo.InvariantCulture)).Inactive().Object)];

    /// <summary>A strip of three, each of which drops into its pale outline.</summary>
    private static UIActivityUnlockBlocks Blocks(RectTransform card)
    {
        var strip = card.Place("Blocks").BottomRight(right: 20, bottom: 18, width: 3 * 62 + 10, height: 62);
        var pieces = BlockPaints.Select((paint, place) =>
        {
            var hole = strip.Picture("Menu/BlockOutline").Left(left: 62 * place).Behind();
            var block = hole.Picture("Menu/Block").Tinted(paint);
            block.Picture(Sign.Star, size: 32).Center(x: -2, y: 2).Tinted(Color.White);
            var drop = block.Slide(fromY: 110, seconds: 0.55f);
            drop.Curve = Easing.Bounce;
            return block.With<ActivityUnlockBlock>(made => (made.Image, made.OwnColor, made.Modifiers) = (block, paint, [drop, block.Pop(from: 0)]));
        }).ToArray();
        return strip.With<UIActivityUnlockBlocks>(made => (made.ActivityBlocks, made.DelayBetweenBlocks) = (pieces, 0.35f));
    }
}
