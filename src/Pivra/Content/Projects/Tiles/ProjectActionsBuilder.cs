/*
 * Builds the edit buttons over a tile's card and hands them to a ProjectActions. Build places the
 * row of keys, the pencil and the corner key, lets BuildDelete and BuildLevels add their own
 * parts, and then gives each a pop with a growing delay. The level key's image is shared with the
 * selector, which changes its sprite when a level is chosen.
 */
using Cardboard;

namespace Halix;

/// <summary>A row of keys below the edited tile, and the key of the palette's level where its pencil was.</summary>
internal static class ProjectActionsBuilder
{
    private const int Levels = 3;
    private const float Stagger = 0.04f;

    public static ProjectActions Build(RectTransform card)
    {
        var root = card.Place("Actions").Stretch();
        // The negative offset puts the row below the card, its upper edge Sizes.Gap from the
        // card's lower one.
        var row = root.Place("Keys").AlongBottom(Sizes.Button, bottom: -Sizes.Button - Sizes.Gap).Row(Sizes.Gap, along: Align.Center);
        var icon = row.ShellButton("ChangeIcon", Sign.Star);
        var duplicate = row.ShellButton("Duplicate", Sign.Copy);
        var share = row.ShellButton("Share", Sign.Share, Paints.Purple);
        var delete = BuildDelete(row);

        var renameHint = root.Picture(Sign.Pencil, size: 24).Tinted(Paints.Blue).BottomRight(right: 12, bottom: 20).PivotAt(0.5f, 0.5f);
        var corner = root.Place("Corner").TopRight(right: -12, top: -12, width: Sizes.Button, height: Sizes.Button).PivotAt(0.5f, 0.5f);
        var level = corner.ShellButton("Level", Sign.Gear);
        level.With<SingleStep>();
        var selector = BuildLevels(corner, level.Image!);

        return root.With<ProjectActions>(actions =>
        {
            (actions.EditIconButton, actions.DuplicateButton, actions.ShareButton, actions.DeleteButton) = (icon, duplicate, share, delete);
            (actions.ProgrammingLevelButton, actions.ProgrammingLevelSelector) = (level, selector);
            // The order here is the order of appearance: the icon key starts at 0 s, the pencil,
            // at index 5, at 5 * 0.04 = 0.2 s. The corner stands for the level key, so the palette
            // inside it moves along.
            foreach (var (index, key) in new Component[] { icon, duplicate, share, delete, corner, renameHint }.Index())
            {
                var pop = key.Pop(from: 0);
                pop.Delay = index * Stagger;
                actions.ButtonsModifiers.Add(pop);
            }
        });
    }

    /// <summary>After the first tap the bin trembles, and a question stands at it.</summary>
    private static DoubleConfirmationButton BuildDelete(RectTransform row)
    {
        var key = row.Button("Delete", Sign.Bin, Paints.Red).Sounding();
        var question = key.QuestionMark().TopRight(right: -20, top: -16).PivotAt(0.5f, 0.5f);
        var tremble = key.Face().Sign!.With<UIRotationModifier>(made => (made.To, made.Duration, made.Curve) = (22, Motions.Slow, Easing.Shake));
        return key.With<DoubleConfirmationButton>(delete => (delete.Button, delete.ConfirmationShowModifiers) = (key, [question.Pop(from: 0), tremble]));
    }

    /// <summary>It turns about the middle of its key to open to the other side.</summary>
    private static ProgrammingLevelSelector BuildLevels(RectTransform corner, Image shownLevel)
    {
        const float step = Sizes.Button + Sizes.Tight;
        // Inactive at first, because ToggleSelectionVisibility flips the state and its first call
        // must open it.
        var root = corner.Place("Levels").Stretch().Inactive();
        var strip = root.Sliced("Round").Named("Strip").Tinted(Paints.Paper).Left(left: step - 4, width: Levels * step + Sizes.Gap, height: step + Sizes.Gap);
        strip.Animated(Plans.Appearing(Motions.Usual, Motions.Pop(from: 0.5f)));
        return root.With<ProgrammingLevelSelector>(selector =>
        {
            selector.IconImage = shownLevel;
            for (var level = 1; level <= Levels; level++)
            {
                // The 2 is the middle of three levels, which lie at -step, 0 and step. Another
                // value of Levels needs another middle.
                var key = strip.ShellButton("Level" + level, Sign.Gear).Center(x: (level - 2) * step);
                var mark = key.Face().Patch.Patch("Selected", Paints.Yellow).Behind();
                // The selector switches the mark, not the paint, so the key reads its colour from
                // the mark's state.
                key.Following(() => key.Face().Paint = mark.Object.ActiveSelf ? Paints.Yellow : Paints.Blue);
                key.Image!.Sprite = corner.World.Sprite("Projects/Level" + level);
                // Added from level 1 up, since the selector takes the position plus one as the
                // level.
                selector.LevelButtons.Add(new(key, mark.Object, key.Image));
            }

            // Level 3's picture stands on the opening key until SetSelectedLevel finds a matching
            // level.
            shownLevel.Sprite = selector.LevelButtons[^1].IconImage.Sprite;
        });
    }
}
