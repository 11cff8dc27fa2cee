using Engine.Cameras;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Goes through a canvas from its topmost graphic down, and collects those that a ray meets.</summary>
internal readonly struct HitSearch(Ray ray, Camera? camera, List<Hit> hits)
{
    public void Search(Transform place)
    {
        if (!place.Object.ActiveSelf)
            return;

        var part = place as RectTransform;
        if (part?.Group is { BlocksHits: false } || part?.Canvas is { TakesHits: false } or { Enabled: false })
            return;
        if (part?.Group?.ReachFor(camera) is { } reach && !(part.TryHit(ray, out var point, out _) && reach.Contains(point)))
            return;

        if (IsOpen(part))
        {
            for (var i = place.Children.Count - 1; i >= 0; i--)
            {
                if (place.Children[i] is not RectTransform { Canvas.SortsItself: true })
                    Search(place.Children[i]);
            }
        }

        if (part?.Graphic is { TakesHits: true } graphic && IsShown(graphic) && part.TryHit(ray, out var local, out var distance) && graphic.Covers(local))
            hits.Add(new Hit(graphic, camera, distance));
    }

    private bool IsShown(Graphic graphic) =>
        graphic.RectTransform.Mask is null or { ShowsShape: true } && camera?.Shows(graphic.Object.Layer) != false;

    private bool IsOpen(RectTransform? part) =>
        part?.Mask is not { } mask || (part.TryHit(ray, out var local, out _) && mask.LetsThrough(local));
}
