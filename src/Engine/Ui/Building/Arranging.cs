using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui.Layouts;

namespace Engine.Ui.Building;

/// <summary>Verbs for things that place their children, and for what those children ask of them.</summary>
public static class Arranging
{
    extension<T>(T thing) where T : Component
    {
        /// <summary>Its children follow each other downwards.</summary>
        public T Column(float spacing = 0, Border padding = default, Align across = Align.Fill, Align along = Align.Start) =>
            thing.Line<T, VerticalLayout>(spacing, padding, horizontal: across, vertical: along);

        /// <summary>Its children follow each other to the right.</summary>
        public T Row(float spacing = 0, Border padding = default, Align along = Align.Start, Align across = Align.Center) =>
            thing.Line<T, HorizontalLayout>(spacing, padding, horizontal: along, vertical: across);

        /// <param name="columns">0 takes as many as there is room for.</param>
        public T Grid(float cellWidth, float cellHeight, float spacing = 0, Border padding = default, int columns = 0, Align across = Align.Center)
        {
            var grid = thing.With<GridLayout>();
            grid.CellSize = new Vector2(cellWidth, cellHeight);
            grid.Spacing = new Vector2(spacing);
            grid.Padding = padding;
            grid.Columns = columns;
            grid.Alignment = new Vector2(ShareOf(across), 1);
            return thing;
        }

        /// <summary>As wide as its content. Not for the children of a row or a column, which are so anyway.</summary>
        public T HugWidth()
        {
            thing.Own<T, SizeFitter>().Width = FitMode.Preferred;
            return thing;
        }

        public T HugHeight()
        {
            thing.Own<T, SizeFitter>().Height = FitMode.Preferred;
            return thing;
        }

        public T Hug() => thing.HugWidth().HugHeight();

        /// <summary>Exactly so large, also in a row or a column.</summary>
        public T Sized(float? width = null, float? height = null)
        {
            var place = thing.Object.Place();
            place.Size = new Vector2(width ?? place.Width, height ?? place.Height);
            var wish = thing.Own<T, LayoutElement>();
            if (width != null)
                (wish.MinWidth, wish.PreferredWidth) = (width, width);
            if (height != null)
                (wish.MinHeight, wish.PreferredHeight) = (height, height);
            wish.FlexibleWidth = width != null ? 0 : wish.FlexibleWidth;
            wish.FlexibleHeight = height != null ? 0 : wish.FlexibleHeight;
            return thing;
        }

        public T Square(float side) => thing.Sized(side, side);

        public T AtLeast(float? width = null, float? height = null)
        {
            var wish = thing.Own<T, LayoutElement>();
            wish.MinWidth = width ?? wish.MinWidth;
            wish.MinHeight = height ?? wish.MinHeight;
            return thing;
        }

        /// <summary>Takes the width that its row has left, whatever it holds.</summary>
        /// <param name="share">Weighed against those of its neighbours.</param>
        public T GrowWide(float share = 1)
        {
            var wish = thing.Own<T, LayoutElement>();
            wish.MinWidth = wish.PreferredWidth = 0;
            wish.FlexibleWidth = share;
            return thing;
        }

        /// <summary>Takes the height that its column has left, whatever it holds.</summary>
        public T GrowHigh(float share = 1)
        {
            var wish = thing.Own<T, LayoutElement>();
            wish.MinHeight = wish.PreferredHeight = 0;
            wish.FlexibleHeight = share;
            return thing;
        }

        /// <summary>Stands where it is put, though its parent is a row or a column.</summary>
        public T OutOfLine()
        {
            thing.Own<T, LayoutElement>().IsIgnored = true;
            return thing;
        }

        private T Line<TLayout>(float spacing, Border padding, Align horizontal, Align vertical) where TLayout : LinearLayout, new()
        {
            var line = thing.With<TLayout>();
            line.Spacing = spacing;
            line.Padding = padding;
            line.ExpandsWidth = horizontal == Align.Fill;
            line.ExpandsHeight = vertical == Align.Fill;
            line.Alignment = new Vector2(ShareOf(horizontal), 1 - ShareOf(vertical));
            return thing;
        }

        private TPart Own<TPart>() where TPart : Component, new() => thing.GetComponent<TPart>() ?? thing.With<TPart>();
    }

    /// <summary>Empty room that pushes its neighbours in a row or a column apart.</summary>
    public static RectTransform Spacer(this Component line) =>
        line.GetComponent<VerticalLayout>() != null ? line.Place("Spacer").Sized(width: 0).GrowHigh() : line.Place("Spacer").Sized(height: 0).GrowWide();

    private static float ShareOf(Align align) => align switch
    {
        Align.Center => 0.5f,
        Align.End => 1,
        _ => 0,
    };
}
