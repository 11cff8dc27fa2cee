/*
 * Builds the badges page in code and connects its parts to BadgesFragment, BadgeItem and
 * BadgeDetails. Build lays out the scrolling list, the separator, the empty note, the details view
 * and a place for spare badges. Badges and rows are handed over as templates, from which the
 * fragment's pools make their objects. The page and its details start inactive, until Open and
 * ShowDetails switch them on.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class BadgesTemplate
{
    private const float BadgeWidth = 130;

    public static BadgesFragment Build(RectTransform page)
    {
        var content = page.List("List", spacing: Sizes.Gap, Border.Of(top: Sizes.Gap, bottom: Sizes.Gap)).Stretch().Content!;
        var separator = content.Place("Separator").Row(Sizes.Gap).Sized(height: Sizes.LeastTap);
        separator.Rule().GrowWide();
        separator.Term("badges.others", Letters.Small.Bold.OneLine.In(Paints.FaintInk));
        separator.Rule().GrowWide();

        // The fragment's OnCreated makes its pools from the templates, ExperienceContent and
        // SpareBadges, and subscribes to the close button of Details. All of these must be set by
        // then.
        return page.With<BadgesFragment>(made =>
        {
            (made.ExperienceContent, made.Separator) = (content, separator.Inactive().Object);
            made.BadgeTemplate = new Template("Badge", BuildBadge);
            // With a gap of 6, three badges of 130 take 402 units across and five take 674. Keep
            // this in mind when changing BadgeWidth or the group sizes.
            made.RowTemplate = new Template("Row", row => row.Place().Row(spacing: 6, along: Align.Center));
            made.NoRewardsView = page.EmptyNote("badges.none", Sign.Star);
            made.Details = BuildDetails(page.Place("Details").Stretch());
            made.SpareBadges = page.Place("Spare badges");
        }).Inactive();
    }

    private static void BuildBadge(EngineObject home)
    {
        var place = home.Place().Sized(width: BadgeWidth, height: 178).Pressable();
        // BadgeItem's OnCreated looks for a Button on this same object, so it has to be there
        // first.
        place.With<Button>();
        place.With<BadgeItem>(badge =>
        {
            badge.BadgeImage = place.Picture("Picture", sprite: null).Top(width: BadgeWidth, height: BadgeWidth).PivotAt(0.5f, 0.5f);
            // The title starts 2 units below the square picture, at 132, which leaves 46 of the
            // 178 units of height.
            badge.Title = place.Text("Title", "", Letters.Small.Bold.Centered.FromTop).Stretch(top: BadgeWidth + 2);
            (badge.COLOR_ENABLED, badge.COLOR_DISABLED) = (Paints.Ink, Paints.FaintInk);
            badge.BadgeImage.Animated(Plans.Appearing(Motions.Slow, Motions.Pop(from: 0.4f)));
        });
    }

    private static BadgeDetails BuildDetails(RectTransform view)
    {
        view.Column(12, Sizes.OnPaper, across: Align.Center, along: Align.Center).Animated(Plans.Appearing(Motions.Usual, Motions.Pop(from: 0.85f)));
        return view.With<BadgeDetails>(details =>
        {
            details.BadgeImage = view.Picture("Picture", sprite: null).Square(240);
            details.Title = view.Text("Title", "", Letters.Title);
            details.Description = view.Text("Description", "", Letters.Body.Centered.In(Paints.FaintInk));
            details.UnlockText = view.Text("How", "", Letters.Caption);
            details.CloseButton = view.Button("Close", Sign.Close, Paints.Grey).OutOfLine().TopRight();
        }).Inactive();
    }
}
