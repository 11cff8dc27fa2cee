using Cardboard;
using Pivra.Services.Sync;

namespace EditorLevelSelect;

/// <summary>For developers alone, so its texts aren't translated.</summary>
internal static class LevelSelectBuilder
{
    public static void Build(World world)
    {
        var canvas = world.Canvas("Level select", CanvasOrder.SidePanels);
        var table = canvas.Table();

        var models = canvas.Board("Models").Center(width: 880).Grid(cellWidth: 264, cellHeight: Sizes.LargeButton, Sizes.Gap, Sizes.OnBoard with { Top = 52 }, columns: 3).HugHeight();
        models.TapedHeading("Level select");
        var clearing = table.Place("Clearing").AlongBottom(Sizes.Button, bottom: Sizes.Gap).Row(Sizes.Gap, along: Align.Center);
        clearing.Button("Clear synced", Sign.Cloud, Paints.Red).Captioned("Clear synced projects").With<ClearSyncedProjects>();
        clearing.Button("Clear shared", Sign.Inbox, Paints.Red).Captioned("Clear shared projects").With<ClearSharedProjects>();

        var themes = canvas.Place("Themes").Stretch();
        var list = themes.Board("Board").Stretch(left: 112, right: 112, top: Sizes.Gap, bottom: 100).List("List", Sizes.Gap, Border.All(Sizes.Gap));
        list.Stretch(left: Sizes.Tight, right: Sizes.Tight, top: Sizes.Tight, bottom: Sizes.Tight + Sizes.Cut);

        canvas.With<PanelManager>(manager =>
        {
            manager.Background = table.Object;
            manager.ModelPanel = models.With<ModelPanel>(panel => (panel.ContentRect, panel.ButtonTemplate) = (models, new Template("Model", BuildModel)));
            manager.ThemePanel = themes.With<ThemePanel>(panel =>
                (panel.ContentRect, panel.ButtonTemplate, panel.BackButton) = (list.Content!, new Template("Theme", BuildTheme), InCorner(themes, "Back")));
            manager.ReturnButton = InCorner(canvas, "Return");
        });
    }

    private static Button InCorner(Component parent, string name) => parent.Button(name, Sign.Back).TopLeft(left: Sizes.Gap, top: Sizes.Gap);

    private static void BuildModel(EngineObject home)
    {
        var button = home.Key(sign: null).With<Button>();
        button.With<EditorModelButton>(made => (made.Button, made.Text) = (button, button.Caption()));
    }

    private static void BuildTheme(EngineObject home)
    {
        var column = home.Paper().Column(Sizes.Tight, Border.All(Sizes.Gap));
        var head = column.Place("Head").Sized(height: 96).Pressable(shrinksBy: 0.01f).With<Button>();
        column.With<ThemeButton>(made =>
        {
            (made.Button, made.ButtonTemplate) = (head, new Template("Activity", BuildActivity));
            made.Picture = Picture(head.Place("Frame").AlongLeft(width: 128));
            made.Text = head.Text("Name", "", Letters.Heading).Stretch(left: 144);
            made.ActivitiesContainer = column.Place("Activities").Grid(cellWidth: 224, cellHeight: 230, Sizes.Gap, Border.All(Sizes.Tight), across: Align.Start).Inactive();
        });
    }

    private static void BuildActivity(EngineObject home)
    {
        var button = home.Board().Pressable().With<Button>();
        button.With<ActivityButton>(made =>
        {
            made.Button = button;
            made.MenuIcon = Picture(button.Place("Frame").Stretch(left: 12, right: 12, top: 12, bottom: 76));
            made.Text = button.Text("Name", "", Letters.Small.Centered).AlongBottom(height: 56, bottom: 16, left: Sizes.Tight, right: Sizes.Tight);
        });
    }

    private static CataloguePicture Picture(RectTransform frame)
    {
        var image = frame.Picture("Picture", sprite: null).Stretch().PassingHits();
        (image.Enabled, image.KeepsAspect) = (false, true);
        return image.With<CataloguePicture>();
    }
}
