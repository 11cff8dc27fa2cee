namespace Engine.Drawing.Pictures;

/// <summary>
/// Chooses what must go when a cache holds too much: what was used longest ago. The smallest size of each packed picture is
/// spared within a share of its own, since what has no size at all is missing until it is decoded.
/// </summary>
internal sealed class PictureBudget
{
    private const int CapacityInFrames = 5;
    private const long LeastCapacity = 24L << 20;
    private const double ShareOfSpared = 0.8;

    /// <summary>In a large window each takes so much that not all can wait for their turn.</summary>
    private const long MostSparedUnused = 20L << 20;

    /// <summary>It is emptied to this share, so that the next new picture doesn't fill it again.</summary>
    private const double ShareAfterwards = 0.9;

    private readonly List<(CachedPicture Picture, bool IsSpared)> unused = [];
    private readonly List<CachedPicture> excess = [];

    /// <param name="bytes">Of all the pictures.</param>
    /// <param name="frame">What it needs stays, however much that is.</param>
    /// <returns>Holds until the next call.</returns>
    public List<CachedPicture> FindExcess(Dictionary<PictureKey, List<CachedPicture>> pictures, long bytes, int frame, long frameBytes)
    {
        excess.Clear();
        var capacity = Math.Max(LeastCapacity, CapacityInFrames * frameBytes);
        if (bytes <= capacity)
            return excess;

        var (sparedBytes, sparedUnused) = (0L, 0L);
        foreach (var sizes in pictures.Values)
        {
            var spared = CachedPicture.SmallestUnpacked(sizes);
            sparedBytes += spared?.Size.Bytes ?? 0;
            foreach (var picture in sizes)
            {
                if (picture.IsNeededIn(frame))
                    continue;

                unused.Add((picture, picture == spared));
                sparedUnused += picture == spared ? picture.Size.Bytes : 0;
            }
        }

        unused.Sort(static (a, b) => a.Picture.LastFrame - b.Picture.LastFrame);
        foreach (var (picture, isSpared) in unused)
        {
            if (bytes <= capacity * ShareAfterwards || (isSpared && sparedBytes <= capacity * ShareOfSpared && sparedUnused <= MostSparedUnused))
                continue;

            excess.Add(picture);
            bytes -= picture.Size.Bytes;
            sparedBytes -= isSpared ? picture.Size.Bytes : 0;
            sparedUnused -= isSpared ? picture.Size.Bytes : 0;
        }

        unused.Clear();
        return excess;
    }
}
