/*
 * Holds two running totals, printed for instance as "WWW creations: 3 File listings: 1".
 */
namespace Programming;

public static partial class UrlUtil
{
    /// <summary>Shown by the frame counter.</summary>
    public sealed class Counts
    {
        public long accWwwCount;
        public long fileListCount;

        public override string ToString() => $"WWW creations: {accWwwCount} File listings: {fileListCount}";
    }
}
