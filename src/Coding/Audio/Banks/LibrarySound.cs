using System.Globalization;
using Kivo.Logger;
using Newtonsoft.Json;
using Programming.Persistence;

namespace Programming;

/// <summary>A sound of a bank's folder. Which file it is depends on the culture, and on the types that lie there.</summary>
/// <param name="Name">Without extension.</param>
internal sealed record LibrarySound(Uri Bank, string Name)
{
    private static readonly ILog Logger = LogManager.GetLogger<ConfigurableAudioBank>();

    /// <summary>In the order in which they are looked for.</summary>
    private static readonly (AudioFileType Type, string Extension)[] audioFileTypeAndExtension =
        [(AudioFileType.Wav, "wav"), (AudioFileType.Mp3, "mp3"), (AudioFileType.Bin, "bin"), (AudioFileType.Ogg, "ogg")];

    public Uri Url => Bank.Combine(Name);

    /// <param name="fileName">Its folder and its extension don't count.</param>
    /// <exception cref="IOException">It is no name of a file.</exception>
    public static LibrarySound In(Uri bank, string fileName) => new(bank, FolderNames.Checked(Path.GetFileNameWithoutExtension(fileName)));

    /// <summary>From the culture's folder, else from its language's, else from the bank's own; none when none has it.</summary>
    public AudioClip? LoadSoundClip(CultureInfo culture)
    {
        Logger.Verbose("LoadSoundClip: " + Url);
        return new[] { culture.Name, culture.TwoLetterISOLanguageName }
            .Where(name => name.Length > 0)
            .Distinct()
            .Select(name => Bank.Combine(name + "/"))
            .Append(Bank)
            .Select(LoadFrom)
            .FirstOrDefault(clip => clip is not null);
    }

    private AudioClip? LoadFrom(Uri folder)
    {
        var candidates = audioFileTypeAndExtension.Select(file => KeyValuePair.Create(file.Type, folder.Combine(Name + "." + file.Extension)));
        try
        {
            return UrlUtil.ReadAnyOfTheseFiles(candidates, (type, request) => type == AudioFileType.Bin ? ReadSamples(folder, request) : Decode(type, request));
        }
        catch (Exception error) when (error is InvalidDataException or IOException or JsonException or ArgumentException)
        {
            Logger.Error("Could not load sound " + folder.Combine(Name) + ": " + error.Message);
            return null;
        }
    }

    private AudioClip Decode(AudioFileType type, WebRequest request)
    {
        Logger.Info("Using audio clip file: " + request.Url + " of type " + type);

        // Those that ship can be trusted, and so needn't be decoded to their end before they begin.
        var bytes = request.Bytes;
        return SoundLibrary.Folder.IsBaseOf(Url) ? AudioClip.Packaged(() => bytes, Name) : AudioClip.From(request);
    }

    private AudioClip? ReadSamples(Uri folder, WebRequest request)
    {
        var meta = folder.Combine(Name + ".json");
        if (UrlUtil.FileExists(meta))
            return AudioUtils.GetKeptPart(PersistenceManager.Instance.ConvertBinaryAudioToSerializedAudioClip(UrlUtil.ReadTextFile(meta), request.Bytes).Checked(), Name);

        Logger.Error("No audio meta found at: " + meta);
        return null;
    }
}
