/*
 * Holds the address of one encoding of a video, and numbers the places in a record's list, of
 * which VideoItem streams from 0 and downloads from 2, else from the first.
 */
namespace Tovmark.Kivo.CoreSDK;

public sealed class VideoFormat
{
    public string? Url, Quality, Format;

    /// <summary>Where each format stands in a record's list.</summary>
    public static class FormatQualityIndex
    {
        public const int M3u_AdaptiveQuality = 0, F4m_AdaptiveQuality = 1;
        public const int Mp4_LowestQuality = 2, Mp4_LowQuality = 3, Mp4_MediumQuality = 4, Mp4_highQuality = 5, Mp4_HighestQuality = 6;
        public const int WebM_LowestQuality = 7, WebM_LowQuality = 8, WebM_MediumQuality = 9, WebM_HighQuality = 10, WebM_HighestQuality = 11;
    }
}
