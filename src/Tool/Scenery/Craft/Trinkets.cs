/*
 * Adds small drawings to a Sheet as extension methods, each built from forms and laid down from
 * back to front, so the order of calls decides what covers what. The taller ones grow upwards from
 * the given point, and trees and firs are drawn 100 high and scaled. Nothing is kept here, but
 * Twinkles draws on the sheet's seeded random numbers, so one more random call shifts all that
 * follow on that sheet.
 */
using Tool.Models;
using Tool.Models.Rendering;
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>Small things that turn up in several places. Each stands on the point that it is given.</summary>
internal static class Trinkets
{
    extension(Sheet s)
    {
        public void Footing(float x, float y, float width) => s.Shadow(Oval(x + 5, y, width / 2, 5), blur: 3.5f, strength: 0.5f);

        public void Flower(float x, float y, float height, uint paint)
        {
            s.Line(Stroke(x, y, x + 2, y - height), Pine, 3);
            s.Paper(Oval(0, -8, 4, 9).At(x + 1, y - height / 4, 55), Green);
            // Six petals, 60 degrees apart, joined with the middle into one piece of paper, so
            // that they cast one shadow.
            s.Paper(Enumerable.Range(0, 6).Aggregate(Disc(0, 0, 5), (bloom, i) => bloom + Disc(0, -8, 5).At(0, 0, i * 60)).At(x + 2, y - height), paint);
            // A yellow flower gets an orange heart, which would otherwise vanish in the petals.
            s.Paper(Disc(x + 2, y - height, 4.5f), paint == Yellow ? Orange : Yellow);
        }

        // A cloud's foot lies a fifth of its width below its point, so lifting it by that much
        // sets the bush on y.
        public void Bush(float x, float y, float width, uint paint) => s.Cut(Cloud(x, y - width / 5, width), paint, thickness: 4);

        public void Tree(float x, float y, float height, uint paint) => s.At(x, y, scale: height / 100, draw: () =>
        {
            s.Paper(Box(-3.5f, -50, 7, 50), Bark);
            s.Paper(Disc(0, -76, 22) + Disc(-16, -56, 17) + Disc(16, -56, 17), paint);
            s.Line("M0 -38V-70M0 -48L-11 -58M0 -56L10 -66", Bark, 2.4f);
        });

        public void Fir(float x, float y, float height, uint paint, bool hasSnow = false) => s.At(x, y, scale: height / 100, draw: () =>
        {
            s.Paper(Box(-4, -16, 8, 16), Bark);
            for (var tier = 0; tier < 3; tier++)
            {
                // Tiers go upwards, each over the tip of the one below. The first spans 64 at -12
                // with its tip at -54; the third spans 36 at -58 and ends at -100, the full
                // height.
                var (half, foot) = (32 - 7 * tier, -12 - 23 * tier);
                // The snow is wider than any tier, and is clipped to the paper, which leaves a cap
                // with a scalloped edge.
                s.Paper(Polygon(-half, foot, 0, foot - 42, half, foot).Rounded(4), paint, painting: hasSnow ? () => s.Fill(Scallops(-36, foot - 44, 72, 24, 7), Cream) : null);
            }
        });

        public void Cone(float x, float y)
        {
            s.Footing(x, y, 40);
            // The stripe is wider than the cone, and the cone's outline cuts it to fit.
            s.Round(Polygon(x - 14, y - 4, x - 3, y - 46, x + 3, y - 46, x + 14, y - 4), 0xf2803c, () => s.Fill(Box(x - 20, y - 30, 40, 10), Cream));
            s.Paper(Box(x - 19, y - 6, 38, 7, 2), 0xd96a2e);
        }

        public void Parcel(float x, float y, float width, float height, uint ribbon)
        {
            var (left, top, right) = (x - width / 2, y - height, x + width / 2);
            s.Footing(x + 4, y, width + 14);
            s.Paper(Polygon(right, top, right + 11, top - 9, right + 11, y - 9, right, y), 0xb0854f);
            s.Paper(Polygon(left, top, left + 11, top - 9, right + 11, top - 9, right, top), 0xefd6a8);
            s.Paper(Box(left, top, width, height), 0xd8b07a);
            // Runs up the front and then across the lid, with the same shift of 11 right and 9 up
            // as the lid itself.
            s.Fill(Polygon(x - 5, y, x - 5, top, x + 6, top - 9, x + 16, top - 9, x + 5, top, x + 5, y), ribbon);
            s.Fill(Box(left + 4, y - 13, width / 4, 8, 1), Cream);
        }

        /// <summary>A small lamp that is on.</summary>
        public void Bulb(float x, float y, float radius)
        {
            s.Haze(Disc(x, y, radius * 1.7f), 0xffe9a0, radius * 0.7f, 0.7f);
            s.Paper(Disc(x, y, radius), 0xfffbe6, 0xffdf7e);
        }

        public void Twinkles(int count, float left, float top, float width, float height)
        {
            // Three dots for each star: a count of 10 gives 30 dots with 10 stars over them.
            s.Scatter(3 * count, left, top, width, height, (x, y) => s.Fill(Disc(x, y, s.Any(0.8f, 1.8f)), Cream, s.Any(0.4f, 0.9f)));
            s.Scatter(count, left, top, width, height, (x, y) => s.Paper(Star(0, 0, s.Any(4, 8)).At(x, y, s.Any(0, 70)), Yellow));
        }

        /// <summary>Real bricks, from lines as in the text of a model.</summary>
        public void Bricks(float x, float y, float cell, float turn, params string[] lines)
        {
            const float Fine = 3;
            var model = ModelText.Read("Loose", "stage loose\n" + string.Join('\n', lines));
            var solids = model.Solids(Pose.AsBuilt, null);
            // Taken at three times the cell size and put down at a third, so the bricks keep their
            // size but have detail to spare when the sheet is drawn enlarged.
            s.Put(new Photo(solids, Frame.Around(solids, new View(turn, 26), Fine * cell, Lighting.ShadowReach)).Take().Trimmed(), x, y, 1 / Fine);
        }
    }
}
