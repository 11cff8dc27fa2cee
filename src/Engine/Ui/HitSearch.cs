using System.Numerics;
using Engine.Cameras;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Goes through a canvas from its topmost graphic down, and collects those that lie under a point.</summary>
internal readonly struct HitSearch(Vector2 screenPoint, Camera? camera, List<Hit> hits)
{
    public void Search(Transform place)
    {
        if (!place.Object.ActiveSelf)
            return;

        var part = place as RectTransform;
        if (part?.Group is { BlocksHits: false } || part?.Canvas is { TakesHits: false } or { Enabled: false })
            return;

        if (IsOpen(part))
        {
            for (var i = place.Children.Count - 1; i >= 0; i--)
                Search(place.Children[i]);
        }

        if (part?.Graphic is { TakesHits: true } graphic && IsShown(graphic) && LiesOn(part, graphic))
            hits.Add(new Hit(graphic, camera));
    }

    private static bool IsShown(Graphic graphic) => graphic.RectTransform.Mask is null or { ShowsShape: true };

    private bool IsOpen(RectTransform? part) =>
        part?.Mask is not { } mask || (part.TryScreenToLocal(screenPoint, camera, out var local) && mask.LetsThrough(local));

    private bool LiesOn(RectTransform part, Graphic graphic) =>
        camera?.Shows(part.Object.Layer) != false && part.TryScreenToLocal(screenPoint, camera, out var local) && graphic.Covers(local);
}
