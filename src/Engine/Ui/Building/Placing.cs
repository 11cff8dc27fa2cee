using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Ui.Building;

/// <summary>
/// Verbs that say where a thing stands in its parent. <c>left</c>, <c>right</c>, <c>top</c> and <c>bottom</c> are
/// distances inwards from the parent's edges; <c>x</c> and <c>y</c> count from its middle, y upwards. A width or a height
/// that is left out stays as it is.
/// </summary>
public static class Placing
{
    private const float Half = 0.5f;

    extension<T>(T thing) where T : Component
    {
        public T TopLeft(float left = 0, float top = 0, float? width = null, float? height = null) => thing.Pin(new(0, 1), new(left, -top), width, height);

        public T Top(float top = 0, float x = 0, float? width = null, float? height = null) => thing.Pin(new(Half, 1), new(x, -top), width, height);

        public T TopRight(float right = 0, float top = 0, float? width = null, float? height = null) => thing.Pin(new(1, 1), new(-right, -top), width, height);

        public T Left(float left = 0, float y = 0, float? width = null, float? height = null) => thing.Pin(new(0, Half), new(left, y), width, height);

        public T Center(float x = 0, float y = 0, float? width = null, float? height = null) => thing.Pin(new(Half), new(x, y), width, height);

        public T Right(float right = 0, float y = 0, float? width = null, float? height = null) => thing.Pin(new(1, Half), new(-right, y), width, height);

        public T BottomLeft(float left = 0, float bottom = 0, float? width = null, float? height = null) => thing.Pin(new(0, 0), new(left, bottom), width, height);

        public T Bottom(float bottom = 0, float x = 0, float? width = null, float? height = null) => thing.Pin(new(Half, 0), new(x, bottom), width, height);

        public T BottomRight(float right = 0, float bottom = 0, float? width = null, float? height = null) => thing.Pin(new(1, 0), new(-right, bottom), width, height);

        /// <summary>Follows all four edges.</summary>
        public T Stretch(float left = 0, float right = 0, float top = 0, float bottom = 0)
        {
            thing.Object.Place().Fill(new Border(left, bottom, right, top));
            return thing;
        }

        /// <summary>Follows all four edges at one distance; a negative one reaches beyond them.</summary>
        public T Inset(float all) => thing.Stretch(all, all, all, all);

        public T AlongTop(float height, float top = 0, float left = 0, float right = 0) =>
            thing.Band(new(0, 1), new(1, 1), new(Half, 1), new(left, -top - height), new(-right, -top));

        public T AlongBottom(float height, float bottom = 0, float left = 0, float right = 0) =>
            thing.Band(new(0, 0), new(1, 0), new(Half, 0), new(left, bottom), new(-right, bottom + height));

        public T AlongLeft(float width, float left = 0, float top = 0, float bottom = 0) =>
            thing.Band(new(0, 0), new(0, 1), new(0, Half), new(left, bottom), new(left + width, -top));

        public T AlongRight(float width, float right = 0, float top = 0, float bottom = 0) =>
            thing.Band(new(1, 0), new(1, 1), new(1, Half), new(-right - width, bottom), new(-right, -top));

        /// <summary>From the left edge to the right one, half-way up.</summary>
        public T Across(float height, float y = 0, float left = 0, float right = 0) =>
            thing.Band(new(0, Half), new(1, Half), new(Half), new(left, y - height / 2), new(-right, y + height / 2));

        /// <summary>Covers a part of its parent, in shares from the lower left.</summary>
        public T Spanning(float fromX = 0, float toX = 1, float fromY = 0, float toY = 1) =>
            thing.Band(new(fromX, fromY), new(toX, toY), new(Half), Vector2.Zero, Vector2.Zero);

        /// <summary>Hangs a pinned thing on this point of its parent instead, in shares from the lower left.</summary>
        public T HungAt(float x, float y)
        {
            var place = thing.Object.Place();
            place.AnchorMin = place.AnchorMax = new Vector2(x, y);
            return thing;
        }

        /// <summary>Chooses the point that it turns and grows about, in shares from its lower left. It stays where it is.</summary>
        public T PivotAt(float x, float y)
        {
            var place = thing.Object.Place();
            return thing.Band(place.AnchorMin, place.AnchorMax, new(x, y), place.OffsetMin, place.OffsetMax);
        }

        /// <summary>Moves it so that this point of it, in shares from its lower left, stands where it was placed.</summary>
        public T HeldAt(float x, float y)
        {
            thing.Object.Place().Pivot = new Vector2(x, y);
            return thing;
        }

        /// <summary>Counter-clockwise.</summary>
        public T Turned(float degrees)
        {
            thing.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
            return thing;
        }

        public T Scaled(float factor)
        {
            thing.Transform.LocalScale = new Vector3(factor);
            return thing;
        }

        /// <summary>Left becomes right.</summary>
        public T Mirrored()
        {
            thing.Transform.LocalScale *= new Vector3(-1, 1, 1);
            return thing;
        }

        /// <summary>Below all its siblings.</summary>
        public T Behind()
        {
            thing.Transform.SetAsFirstSibling();
            return thing;
        }

        private T Pin(Vector2 share, Vector2 position, float? width, float? height)
        {
            var place = thing.Object.Place();
            place.Pin(share, position, new Vector2(width ?? place.SizeDelta.X, height ?? place.SizeDelta.Y));
            return thing;
        }

        private T Band(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 offsetMin, Vector2 offsetMax)
        {
            var place = thing.Object.Place();
            place.AnchorMin = anchorMin;
            place.AnchorMax = anchorMax;
            place.Pivot = pivot;
            place.SizeDelta = offsetMax - offsetMin;
            place.AnchoredPosition = offsetMin + (offsetMax - offsetMin) * pivot;
            return thing;
        }
    }
}
