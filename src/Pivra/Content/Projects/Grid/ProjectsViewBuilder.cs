using System.Numerics;
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>The grid of projects, over all of its parent and without a ground of its own.</summary>
public static class ProjectsViewBuilder
{
    /// <summary>Of the three columns together.</summary>
    public const float Width = 1048;

    private const float Gap = 44;
    private const float HeadRoom = 116;

    /// <summary>Room for the keys below an edited tile of the last row.</summary>
    private const float FootRoom = 90;

    /// <summary>With a first tile that makes a new project, as the model menu and its loading screen show it.</summary>
    public static ProjectsView BuildFreePlay(Component parent) => BuildFreePlay(parent, out _);

    public static ProjectsView BuildFreePlay(Component parent, out ButtonBehaviour createButton)
    {
        var view = Build(parent, static content => content);
        createButton = BuildCreateTile(view.GridLayout);
        return view;
    }

    /// <param name="placeGrid">Is given what scrolls, and gives the band in it on which the grid is to lie.</param>
    public static ProjectsView Build(Component parent, Func<RectTransform, RectTransform> placeGrid)
    {
        var root = parent.Place("Projects").Stretch();
        var scroller = root.Scroller<ScrollView>("List").Stretch();
        var area = placeGrid(scroller.Content!);
        BuildHeading(area);
        var grid = area.Place("Columns").Top(top: HeadRoom, width: Width, height: 0).Place("Grid").AlongTop(height: 0).With<CGridLayout>(made =>
            (made.CellSize, made.Padding, made.ReorderDuration, made.ElementDelay) = (ProjectTileBuilder.Size, new Vector2(Gap), Motions.Slow, 0.03f));
        BuildEmptyNote(area, grid);

        var editLayer = root.Place("EditLayer").Stretch().Inactive();
        var shade = editLayer.Shade();
        var blocker = root.Add<KeyboardBlocker>("KeyboardBlocker").Stretch().Inactive();
        var icons = IconSelectorBuilder.Build(root);

        return root.With<ProjectsView>(view =>
        {
            (view.TileTemplate, view.GridLayout, view.GridArea, view.ScrollRect) = (ProjectTileBuilder.Build, grid, area, scroller);
            (view.Margins, view.MaxStepSize, view.OverlapAmount) = (HeadRoom + FootRoom, 90, 0.5f);
            (view.SelectedProjectRoot, view.SelectedBackgroundButton, view.KeyboardBlocker, view.IconSelector) = (editLayer, shade.With<ButtonBehaviour>(), blocker, icons);
            view.SelectedImageColorModifier = shade.With<UIImageColorModifier>(dim =>
                (dim.From, dim.To, dim.Duration, dim.Curve) = (Paints.Shade.WithAlpha(0), Paints.Shade, Motions.Usual, Motions.Gentle));
        });
    }

    /// <summary>It is in no grid, but an element all the same, so that it leaves a loading screen with the tiles.</summary>
    private static void BuildHeading(RectTransform area)
    {
        var heading = area.Place("Heading").Top(top: 58, width: 0, height: 0);
        heading.TapedHeading("").Saying("Projects.Heading");
        heading.With<GridLayoutElement>(element => element.TargetPosition = heading.AnchoredPosition).OnReorderCompleted();
    }

    private static void BuildEmptyNote(RectTransform area, CGridLayout grid)
    {
        var note = area.Paper("EmptyNote").Top(top: HeadRoom + Sizes.Wide, width: 460, height: 140).Turned(-1.5f).Inactive();
        note.Tape();
        note.Picture(Sign.Up, size: 48).Tinted(Paints.Green).Left(left: Sizes.Wide);
        note.Text("Text", "", Letters.Body).Stretch(left: 100, right: Sizes.Wide, top: Sizes.Gap, bottom: Sizes.Gap).Saying("Projects.NoneYet");
        grid.Following(() => note.Object.SetActive(grid.ActiveElements == 0));
    }

    private static ButtonBehaviour BuildCreateTile(CGridLayout grid)
    {
        var cell = grid.Place("Create").Top();
        cell.With<GridLayoutElement>().SetGridLayout(grid);
        var card = cell.Picture("Projects/Blank").Named("NewProject").Stretch().Pressable();
        card.Key("Plus", Sign.Plus, Paints.Green).Center(y: 26, width: 112, height: 112).GetComponent<Image>()!.PassingHits();
        card.Text("Caption", "", Letters.Heading.Centered.OneLine).AlongBottom(Sizes.Line, bottom: 34, left: 24, right: 24).Saying("Projects.New");
        return card.AsShellButton<ButtonBehaviour>();
    }
}
