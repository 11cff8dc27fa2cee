using Cardboard;

namespace Kivo.Core.UI;

/// <summary>What the services' windows have in common: a board on a table that covers the screen, and the way back in its corner.</summary>
/// <param name="Room">The safe area.</param>
internal sealed record WindowFrame(RectTransform Room, RectTransform Board, Label Heading, Button Back)
{
    /// <summary>The padding of a board under its heading.</summary>
    public static readonly Border BelowHeading = Sizes.OnBoard with { Top = Sizes.Wide + Sizes.Gap };

    /// <param name="height">None makes it as high as the screen allows.</param>
    public static WindowFrame Build(EngineObject home, string? headingTerm, float width, float? height = null)
    {
        var root = home.Place().Stretch();
        root.With<CanvasGroup>();
        root.Table();
        var room = root.Place("Room").Stretch();
        room.With<SafeAreaElement>();

        var board = room.Board("Board");
        if (height is null)
            board.Spanning(fromX: 0.5f, toX: 0.5f).SizeDelta = new(width, -96);
        else
            board.Center(width: width, height: height);

        var heading = board.TapedHeading("");
        if (headingTerm is not null)
            heading.Localized(headingTerm);

        var back = room.Button("Back", Sign.Back).TopLeft(left: Sizes.Gap, top: Sizes.Gap).Ringed();
        root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop("Room/Board", from: 0.92f)));
        return new WindowFrame(room, board, heading, back);
    }
}
