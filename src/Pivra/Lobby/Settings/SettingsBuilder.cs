using Cardboard;
using Pivra;
using Pivra.Localization;

namespace Halix;

/// <summary>The settings: a main group under the side panel's upper tab, and three more that it leads to.</summary>
internal static class SettingsBuilder
{
    private const float BelowHeading = SideDrawers.BelowHeading;

    private static readonly Template Language = new("Language", BuildLanguage);
    private static readonly Template Paragraph = new("Paragraph", home => home.Text("", Letters.Body.OfSize(20).Rich.Unshrinking));

    public static void Build(SideDrawer drawer)
    {
        var (menu, navigation) = (drawer.Group.With<SettingsMenu>(), drawer.Group.With<SettingsNavigation>());
        (menu.TabButton, navigation.SidePanel, navigation.BackIcon) = (drawer.Panel.PrimaryTab, drawer.Panel, drawer.Panel.World.Sprite(Sign.Back));
        Main(drawer.Primary, menu, navigation);
        navigation.AdvGroup = Advanced(drawer.Room("Advanced settings"), menu);
        navigation.LangGroup = Languages(drawer.Room("Languages"), menu);
        navigation.LegalGroup = Legal(drawer.Room("Legal"), drawer.Group.With<SettingsLegal>());
    }

    private static void Main(RectTransform room, SettingsMenu menu, SettingsNavigation navigation)
    {
        room.Headed("Settings.Title").Column(spacing: 12, Border.Of(top: BelowHeading));
        var volumes = room.Paper("Volumes").Column(spacing: 2, Border.Of(sides: 20, top: 16, bottom: 12));
        menu.MusicSlider = volumes.Volume("Music", Sign.Music, "Settings.Music", Paints.Purple);
        menu.SfxSlider = volumes.Volume("Effects", Sign.Speaker, "Settings.Effects", Paints.Blue);
        menu.BlockSlider = volumes.Volume("Blocks", Sign.Play, "Settings.Blocks", Paints.Green);

        navigation.LanguageBtn = room.Button("Language", Sign.Globe).Saying("Settings.Language").Sounding();
        navigation.AdvancedBtn = room.Button("Advanced", Sign.Gear).Saying("Settings.Advanced").Sounding();
        navigation.HelpBtn = room.Button("Help", Sign.Question, Paints.Yellow).Saying("Settings.Help").Sounding();
        room.Spacer();

        var policies = room.Place("Policies").Column(Sizes.Tight);
        navigation.TermsBtn = policies.Note("Terms");
        var pair = policies.Place("Pair").Row(Sizes.Tight);
        (navigation.PrivacyBtn, navigation.CookieBtn) = (pair.Note("Privacy"), pair.Note("Cookies"));
        room.Text("Version", "", Letters.Small.Centered).Sized(height: 24).TakingHits().With<VersionNumberDisplay>();
    }

    private static EngineObject Advanced(RectTransform room, SettingsMenu menu)
    {
        room.Headed("Settings.Advanced").Column(Sizes.Gap, Border.Of(top: BelowHeading));
        var sync = room.Paper("Synchronisation").Column(spacing: 12, Sizes.OnPaper);
        var automatic = sync.Line(Sign.Cloud, "Settings.AutoSync");
        menu.AutoSyncSwitch = automatic.ShellSwitch("Automatic");
        menu.AutoSyncCheck = menu.AutoSyncSwitch.Picture(Sign.Tick, size: 22).Left(left: 14, y: -1).Tinted(Color.White).Object;
        sync.Remark("Settings.SyncRemark");
        menu.ManualSyncBtn = sync.Button("Synchronise", Sign.Refresh).Saying("Settings.SyncNow").Sounding();

        var progress = room.Paper("Progress").Column(spacing: 12, Sizes.OnPaper);
        progress.Line(Sign.Star, "Settings.Progress");
        menu.ResetRemark = progress.Remark("Settings.ResetRemark");
        menu.ResetDone = progress.Line(Sign.Tick, "Settings.ResetDone").Object;
        menu.ResetProgressBtn = progress.PlaceOfQuestion().Button("Reset", Sign.Undo, Paints.Grey).Saying("Settings.Reset").Stretch().Sounding();
        menu.ConfirmResetBtn = progress.Button("Confirm", Sign.Warning, Paints.Red).Saying("Settings.ConfirmReset").Sounding();

        var hub = room.Paper("Hub").Column(padding: Sizes.OnPaper).Line(Sign.Hub, "Settings.Firmware");
        menu.FirmwareNumber = hub.Text("Number", "", Letters.Small.Right.OneLine).Sized(width: 110);
        var unknown = menu.FirmwareNumber.Text("Unknown", "–", Letters.Body.Bold.Right.Unshrinking.In(Paints.FaintInk));
        hub.Following(() => unknown.Enabled = menu.FirmwareNumber.Text.Length == 0);
        return room.Object;
    }

    private static EngineObject Languages(RectTransform room, SettingsMenu menu)
    {
        var list = room.Headed("Settings.Language").Paper("Paper").Stretch(top: BelowHeading).Scroller<ScrollView>("List").Inset(2);
        var choices = list.Content!.Grid(cellWidth: 196, cellHeight: 48, spacing: 4, Border.All(10), columns: 2).HugHeight().With<ToggleGroup>();
        menu.LanguageSelectionGroup = room.With<LanguageSelectionGroup>(made => (made.toggleGroup, made.list, made.toggleTemplate, made.onToggleSelectedColor) = (choices, list, Language, Paints.Yellow));
        return room.Object;
    }

    private static EngineObject Legal(RectTransform room, SettingsLegal legal)
    {
        legal.Headline = SideDrawers.Heading(room);
        legal.ScrollContent = room.Paper("Paper").Stretch(top: BelowHeading).List("Text", Sizes.Gap, Sizes.OnPaper with { Top = 0 }).Inset(2).Content!;
        legal.TextPartTemplate = Paragraph;
        return room.Object;
    }

    private static void BuildLanguage(EngineObject home)
    {
        var row = home.Area(Color.Clear).Pressable(shrinksBy: 0.04f);
        var mark = row.Patch("Mark", Color.White);
        var name = row.Text("Name", "", Letters.Body.Centered).Stretch(left: Sizes.Tight, right: Sizes.Tight);
        row.With<Toggle>().Sounding();
        row.With<LanguageSelectionToggle>(made => (made.displayNameText, made.onSelectedImage) = (name, mark));
    }

    private static RectTransform Headed(this RectTransform room, string key)
    {
        SideDrawers.Heading(room).Saying(key);
        return room;
    }

    private static RectTransform Line(this RectTransform paper, Sign sign, string key)
    {
        var line = paper.Place("Line").Row(spacing: 12);
        line.Picture(sign, size: 34);
        line.Text("Name", "", Letters.Body.Bold).GrowWide().Saying(key);
        return line;
    }

    private static Label Remark(this RectTransform paper, string key) => paper.Text("Remark", "", Letters.Small.In(Paints.FaintInk)).Saying(key);

    private static Slider Volume(this RectTransform paper, string name, Sign sign, string key, Color paint)
    {
        var line = paper.Place("Line").Row(spacing: 12);
        line.Picture(sign, size: 44).Tinted(paint);
        var column = line.Place("Column").GrowWide().Column(spacing: -4);
        column.Text("Name", "", Letters.Body.Bold).Saying(key);
        return column.Slider(name, paint);
    }

    private static Button Note(this RectTransform parent, string name)
    {
        var note = parent.Paper(name).GrowWide().Sized(height: 48).Pressable();
        note.Text("Title", "", Letters.Small.OfSize(19).Centered).Inset(6);
        return note.With<Button>().Sounding();
    }
}
