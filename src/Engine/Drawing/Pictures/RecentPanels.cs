using Engine.Geometry;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>
/// The latest pictures of a blurred drawing from which panels were stretched. Panels of many sizes have the same border, and to
/// blur that takes many times as long as to stretch it.
/// </summary>
internal sealed class RecentPanels
{
    private const int Kept = 3;

    private readonly List<(Panel Panel, SKImage Picture)> latestFirst = [];

    /// <remarks>Whoever asks while another thread draws the same one waits for that.</remarks>
    /// <param name="draw">Its picture is collected once nobody has it any more.</param>
    public SKImage Get(Panel panel, Func<SKImage> draw)
    {
        lock (latestFirst)
        {
            var place = latestFirst.FindIndex(known => known.Panel == panel);
            var picture = place < 0 ? draw() : latestFirst[place].Picture;
            if (place >= 0 || latestFirst.Count == Kept)
                latestFirst.RemoveAt(place >= 0 ? place : Kept - 1);
            latestFirst.Insert(0, (panel, picture));
            return picture;
        }
    }

    public void Forget()
    {
        lock (latestFirst)
            latestFirst.Clear();
    }

    /// <param name="Part">What it shows of the drawing.</param>
    /// <param name="Middle">What lies within the border, in pixels.</param>
    public readonly record struct Panel(Rect Part, Border Border, SKRect Middle, SKSizeI Size);
}
