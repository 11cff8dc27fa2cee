namespace Programming;

internal enum AudioFileType
{
    Wav = 0,
    Mp3 = 1,
    Ogg = 2,

    /// <summary>Bare samples, described by a JSON file of the same name.</summary>
    Bin = 3,
}
