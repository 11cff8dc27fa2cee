/*
 * Keeps what is known of a device kind in memory and converts it to and from the text of its cache
 * file. PopulateFromFileData replaces all values with those of the file, line by line through
 * PopulateWithLine, and ToFileData writes them out again. The text carries no types, so the key's
 * name decides how a value is read.
 */
using System.Globalization;
using System.Text;
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// What hubs told of one kind of IO device. Its file has a line "KEY:value" for each value of the device, then a line
/// "mode/KEY:value" for each value of a mode.
/// </summary>
public sealed partial class ServiceInfoCache(AttachedIOIdentificationKey key, string filePath) : CacheableMetadata(filePath)
{
    private static readonly ILog Logger = LogManager.GetLogger<ServiceInfoCache>();

    /// <summary>
    /// A key in neither this set nor FloatKeys is read as a whole number, so a new text or float
    /// key has to be added to its set.
    /// </summary>
    private static readonly HashSet<string> StringKeys = ["NAME", "SYMBOL", "ALLOWED_COMBINATIONS"];
    private static readonly HashSet<string> FloatKeys = ["MIN_RAW", "MAX_RAW", "MIN_PCT", "MAX_PCT", "MIN_SI", "MAX_SI"];
    private static readonly char[] Separators = ['\n', '\r'];

    private readonly ValueDictionary serviceData = new();
    private readonly OrderedDictionary<int, ValueDictionary> portModeData = [];

    protected override void PopulateFromFileData(string? data)
    {
        // Old values go first, so that null or empty data leaves an empty cache.
        serviceData.Clear();
        portModeData.Clear();
        foreach (var line in data?.Split(Separators, StringSplitOptions.RemoveEmptyEntries) ?? [])
        {
            // Caught for each line, so that a malformed number costs only its own line.
            try
            {
                PopulateWithLine(line);
            }
            catch (Exception error)
            {
                Logger.Warn($"Skipping line: {line}: {error.Message}");
            }
        }

        Logger.Info($"Read cache for service {key.getIdentifier()}: sizes={serviceData.Count},{portModeData.Count}");
    }

    protected override string ToFileData()
    {
        var text = new StringBuilder();
        foreach (var (name, value) in serviceData.Entries)
            AddLine(name, value);
        foreach (var (mode, data) in portModeData)
        {
            foreach (var (name, value) in data.Entries)
                AddLine($"{mode}/{name}", value);
        }

        return text.ToString();

        void AddLine(string name, object value)
        {
            // Floats are written with up to seven significant digits, and always with a point as
            // the decimal sign, as the reader expects: 123.456789 becomes 123.4568.
            var format = value is float ? "{0}:{1:G7}\n" : "{0}:{1}\n";
            text.AppendFormat(CultureInfo.InvariantCulture, format, name, value);
        }
    }

    private void PopulateWithLine(string line)
    {
        // Splits at the first colon only, so a text may hold more of them: "0/NAME:a:b" gives the
        // name "0/NAME" and the value "a:b". A line without a colon is passed over.
        if (line.Split(':', 2) is not [var name, var value])
            return;

        var data = serviceData;
        if (name.Split('/', 2) is [var mode, var nameInMode])
        {
            data = DataOf(int.Parse(mode, CultureInfo.InvariantCulture));
            name = nameInMode;
        }

        if (StringKeys.Contains(name))
            data.Store(name, value);
        else if (FloatKeys.Contains(name))
            data.Store(name, float.Parse(value, NumberStyles.Float, CultureInfo.InvariantCulture));
        else
            data.Store(name, int.Parse(value, CultureInfo.InvariantCulture));
    }

    private ValueDictionary DataOf(int mode)
    {
        if (!portModeData.TryGetValue(mode, out var data))
            portModeData.Add(mode, data = new ValueDictionary());
        return data;
    }
}
