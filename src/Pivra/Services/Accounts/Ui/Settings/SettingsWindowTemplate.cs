/*
 * Builds the settings window in code and connects its panels. Build makes the legal text and the
 * language list first, then the policy list that opens both, and last the settings panel that
 * leads there. The panels and the window are left inactive until something opens them. BuildEntry
 * and AddList hold what the lists have in common, and the list entries are given as templates for
 * the panels to make copies from.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class SettingsWindowTemplate
{
    private const float ListWidth = 680;

    /// <summary>In the order of the legal texts.</summary>
    private static readonly string[] PolicyIcons = ["Signs/Book", "Kivo/Ui/Cookie", "Signs/Lock", "Kivo/Ui/Font", "Kivo/Ui/Font"];

    public static void Build(EngineObject home)
    {
        var root = home.Place().Stretch();
        // Arguments are evaluated from left to right, so the object for the list of texts is made
        // before those of the single text and the languages, although its panel is finished last.
        var policies = BuildPolicies(root.Child("Legal texts"), BuildPolicy(root.Child("Legal text")), BuildLanguages(root.Child("Languages")));
        var settings = BuildSettings(root.Child("Settings panel"), policies);
        root.With<SettingsWindow>(window =>
        {
            (window.SettingsPanel, window.PolicyPanel) = (settings, policies);
            // The panels have been switched off by now, so a search among active objects alone
            // would miss the elements inside them.
            window.SafeAreaElements = [.. home.GetComponentsInChildren<SafeAreaElement>(withInactive: true)];
        }).Inactive();
    }

    private static SettingsPanel BuildSettings(EngineObject home, PolicyPanel policies)
    {
        var frame = WindowFrame.Build(home, "UI/Settings", ListWidth, height: 0);
        var column = frame.Board.Column(20, WindowFrame.BelowHeading).HugHeight();
        var switches = column.Paper("Switches").Row(Sizes.Gap, Border.All(Sizes.Gap));
        return home.AddComponent<SettingsPanel>(panel =>
        {
            (panel.BackButton, panel.PolicyPanel) = (frame.Back, policies);
            panel.SoundToggle = AddSwitch(switches, "Sounds", "settings.sounds", Sign.Speaker);
            panel.MusicToggle = AddSwitch(switches, "Music", "settings.music", Sign.Music);
            panel.ForGrownUpsButton = column.TermButton("For grown-ups", "gate.title", Sign.Lock, Paints.Blue).Ringed();
            panel.LogoutButton = column.TermButton("Log out", "settings.logout", Sign.Exit, Paints.Red).Ringed();
        }).Inactive();
    }

    /// <summary>The track is mirrored, so that "on" lies at the right as on the kit's switches.</summary>
    private static CustomToggle AddSwitch(RectTransform row, string name, string term, Sign sign)
    {
        var place = row.Place(name).Sized(height: 236).GrowWide().Pressable(shrinksBy: 0.03f);
        var tile = place.Tile("Tile").Column(12, across: Align.Center, along: Align.Center);
        tile.Picture(sign, size: 80).Tinted(Paints.Purple);
        tile.Term(term, Letters.Heading.Centered.OneLine);
        var track = tile.Place("Switch").Sized(width: 100, height: 56).Mirrored().Picture("Kivo/Ui/SwitchOff").Left();
        var knob = track.Picture("Knob").Left(y: -2);
        place.With<Button>();
        // OffSprite is read back from the track, so the track has to be built with the picture for
        // "off".
        return place.With<CustomToggle>(toggle =>
        {
            (toggle.Background, toggle.Icon) = (track, knob.RectTransform);
            (toggle.OnSprite, toggle.OffSprite) = (row.World.Sprite("Kivo/Ui/SwitchOn"), track.Sprite!);
        }).Ringed();
    }

    private static PolicyPanel BuildPolicies(EngineObject home, DetailedPolicyPanel details, LanguageSelectionPanel languages)
    {
        var frame = WindowFrame.Build(home, "gate.title", ListWidth, height: 592);
        return home.AddComponent<PolicyPanel>(panel =>
        {
            (panel.BackButton, panel.List) = (frame.Back, AddList(frame));
            (panel.DetailedPolicyPanel, panel.LanguageSelectionPanel) = (details, languages);
            // The tint goes to the picture at the left, which PolicyElement.Init fills, and not to
            // the mark at the right. The language entry's picture is left untinted, since it shows
            // a flag in its own colours.
            panel.PolicyElementTemplate = new Template("Policy", entry => BuildEntry<PolicyElement>(entry, Sign.Next).Entry.Picture.Tinted(Paints.Blue));
            panel.LanguageElementTemplate = new Template("Language", entry => BuildEntry<LanguageElement>(entry, Sign.Globe));
        }).Inactive();
    }

    private static LanguageSelectionPanel BuildLanguages(EngineObject home)
    {
        var frame = WindowFrame.Build(home, "language.title", ListWidth);
        var list = AddList(frame);
        // This line is the first child that OnSelectNavigation leaves out of its count. With 5
        // languages there are 6 children: the first item scrolls to 1 - 0/4 = 1 and the last to 1
        // - 4/4 = 0. Another line above the items would shift these positions.
        list.Content!.Term("language.ask", Letters.Body.Centered.In(Paints.FaintInk)).Sized(height: Sizes.LeastTap);
        return home.AddComponent<LanguageSelectionPanel>(panel =>
        {
            (panel.BackButton, panel.List) = (frame.Back, list);
            panel.ItemTemplate = new Template("Language item", entry =>
            {
                entry.AddComponent<OnSelectNavigation>(made => made.LanguageList = list);
                // The mark, which only decorates the entries of the policy list, serves here as
                // the tick that SetSelected shows and hides.
                var (item, tick) = BuildEntry<LanguageItemElement>(entry, Sign.Tick);
                item.CheckMark = tick.Tinted(Paints.Green).Object;
            });
        }).Inactive();
    }

    private static DetailedPolicyPanel BuildPolicy(EngineObject home)
    {
        // No heading term is given, because DetailedPolicyPanel writes the title itself when it
        // learns which text to show.
        var frame = WindowFrame.Build(home, headingTerm: null, width: 940);
        var list = AddList(frame, spacing: 20, padding: Border.Of(sides: 44, top: Sizes.Wide, bottom: Sizes.Wide));
        var icon = list.Content!.Place("Sign").Sized(height: 80).Picture(Sign.Book, size: 72).Center().Tinted(Paints.Blue);
        // The pattern for all paragraphs: DetailedPolicyPanel copies this label's whole object
        // when it needs more. Whatever a paragraph needs, such as the link handling added next,
        // has to be on it before then.
        var text = list.Content!.Text("Paragraph", "", Letters.Body.FromTop.Unshrinking.Rich).TakingHits();
        text.With<HyperlinkController>();
        return home.AddComponent<DetailedPolicyPanel>(panel =>
        {
            (panel.BackButton, panel.Title, panel.List) = (frame.Back, frame.Heading, list);
            panel.Texts = [text];
            (panel.PolicyIcon, panel.PolicyIcons) = (icon, [.. PolicyIcons.Select(path => home.World.Sprite(path))]);
        }).Inactive();
    }

    /// <summary>
    /// A default argument must be a constant, which a Border made by a call is not, so null stands
    /// for the usual padding.
    /// </summary>
    private static ScrollView AddList(WindowFrame frame, float spacing = Sizes.Tight, Border? padding = null)
    {
        var paper = frame.Board.Paper("Paper");
        paper.Fill(WindowFrame.BelowHeading);
        return paper.List("List", spacing, padding ?? Border.Of(sides: Sizes.Gap, top: 12, bottom: 12)).Stretch(top: 4, bottom: 4);
    }

    /// <summary>
    /// Returns the mark beside the entry, because ListEntry has no property for it and the callers
    /// tint it or use it as a tick.
    /// </summary>
    private static (T Entry, Image Mark) BuildEntry<T>(EngineObject home, Sign mark)
        where T : ListEntry, new()
    {
        var tile = home.Place().Sized(height: 72).Tile("Tile").Pressable(shrinksBy: 0.02f);
        var entry = home.AddComponent<T>(made =>
        {
            // Picture and name start empty and are filled when the entry is bound to its locale or
            // policy. The picture ends at 20 + 48 = 68, which leaves a gap of 20 before the name
            // at 88; a wider picture needs a larger left value there.
            made.Picture = tile.Picture("Picture", sprite: null).Left(left: 20, width: 48, height: 40).PivotAt(0.5f, 0.5f);
            made.Text = tile.Text("Name", "", Letters.Body.Bold.OneLine).Stretch(left: 88, right: 64);
            // The button sits on the tile and the entry, itself a Selectable, on the object around
            // it, which keeps pointer presses and remote selection on separate objects.
            made.Button = tile.With<Button>();
        });
        return (entry.Ringed(), tile.Picture(mark, size: 30).Right(right: 20).Tinted(Paints.FaintInk));
    }
}
