using System.Diagnostics;

namespace Programming;

public static partial class UrlUtil
{
    /// <summary>Cuts long work into pieces that fit into a frame.</summary>
    public sealed class Throttler(Action<string>? progressCallback)
    {
        private const long LongestPiece = 2;

        private readonly Stopwatch stopwatch = Stopwatch.StartNew();
        private long last;

        /// <summary>What is being worked on.</summary>
        public string ProgressText { get; set; } = "";

        /// <summary>Tells the progress when it is.</summary>
        public bool IsTimeToYield()
        {
            if (stopwatch.ElapsedMilliseconds - last < LongestPiece)
                return false;

            progressCallback?.Invoke(ProgressText);
            return true;
        }

        /// <summary>Call it when the work goes on.</summary>
        public void Yielded() => last = stopwatch.ElapsedMilliseconds;
    }
}
