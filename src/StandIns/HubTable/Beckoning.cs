using Cardboard;
using Engine.Ui;
using Engine.Ui.Building;

namespace StandIns.HubTable;

internal static class Beckoning
{
    private const double Seconds = 1.2;

    /// <summary>Has what is put there swell and send out rings for as long as nothing goes on without it.</summary>
    public static RectTransform BeckoningWhile(this RectTransform place, Func<bool> isAwaited)
    {
        var ring = place.Picture("Disc", width: 52).Named("Ring");
        return place.Following(() =>
        {
            ring.Enabled = isAwaited();
            var beat = ring.Enabled ? (float)(place.World.Clock.UnscaledTime % Seconds / Seconds) : 0;
            ring.Scaled(1 + Motions.Arriving.At(beat)).Tinted(Paints.Paper.WithAlpha(0.9f * (1 - beat)));
            place.Scaled(1 + 0.14f * MathF.Sin(MathF.PI * beat));
        });
    }
}
