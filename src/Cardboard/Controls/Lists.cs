using Engine.Ui.Controls;

namespace Cardboard;

/// <summary>What scrolls. Things go into the view's <c>Content</c>; the view itself shows nothing but a mark of where it stands.</summary>
public static class Lists
{
    public static ScrollView List(this Component parent, string name, float spacing = Sizes.Tight, Border padding = default) =>
        parent.List<ScrollView>(name, spacing, padding);

    /// <summary>Rows, one below the other.</summary>
    public static T List<T>(this Component parent, string name, float spacing = Sizes.Tight, Border padding = default) where T : ScrollView, new()
    {
        var list = parent.Scroller<T>(name);
        list.Content!.Column(spacing, padding).HugHeight();
        return list;
    }

    /// <summary>Its content has no layout yet: make it a grid, or size it by hand.</summary>
    public static T Scroller<T>(this Component parent, string name, bool isSideways = false) where T : ScrollView, new()
    {
        var frame = parent.Area(name, Color.Clear);
        var viewport = frame.Place("Viewport").Stretch().Clipping();
        var content = viewport.Place("Content");
        var view = frame.With<T>(made =>
        {
            made.Viewport = viewport;
            made.Content = isSideways ? content.AlongLeft(width: 0) : content.AlongTop(height: 0);
            made.IsHorizontal = isSideways;
            made.IsVertical = !isSideways;
        });
        frame.Sliced("Round").Named("Mark").Tinted(Paints.Ink.WithAlpha(0.3f)).PassingHits().With<ScrollMark>(mark => mark.View = view);
        return view;
    }
}
