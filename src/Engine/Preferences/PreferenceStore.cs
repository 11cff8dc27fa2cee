using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using Engine.Files;

namespace Engine.Preferences;

/// <summary>
/// Preferences in one file. A file that can't be read counts as none, and is put beside the new one when that is
/// written.
/// </summary>
public sealed class PreferenceStore : IPreferences
{
    private readonly string path;
    private readonly UserSeal? seal;
    private readonly SortedDictionary<string, string> values;
    private bool isChanged;

    /// <param name="path">The file. It comes with the first save.</param>
    /// <param name="seal">Keeps the content from everyone but the user.</param>
    public PreferenceStore(string path, UserSeal? seal = null)
    {
        this.path = path;
        this.seal = seal;
        values = new SortedDictionary<string, string>(Read(), StringComparer.Ordinal);
    }

    /// <summary>Settings and flags.</summary>
    public static PreferenceStore In(Folders folders) => new(Path.Combine(folders.PersistentData, "preferences.json"));

    /// <summary>Secrets such as the user's session.</summary>
    public static PreferenceStore ProtectedIn(Folders folders) =>
        new(Path.Combine(folders.PersistentData, "protected"), new UserSeal(Path.Combine(folders.PersistentData, "protected.key")));

    public int GetInt(string key, int fallback = 0) =>
        int.TryParse(values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public float GetFloat(string key, float fallback = 0) =>
        float.TryParse(values.GetValueOrDefault(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public void SetString(string key, string value)
    {
        values[key] = value;
        isChanged = true;
    }

    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key) => isChanged |= values.Remove(key);

    public void DeleteAll()
    {
        isChanged |= values.Count > 0;
        values.Clear();
    }

    public void Save()
    {
        if (!isChanged)
            return;

        var content = JsonSerializer.SerializeToUtf8Bytes(values);
        SafeFile.Write(path, file => file.Write(seal == null ? content : seal.Close(content)), onlyForUser: seal != null);
        isChanged = false;
    }

    private Dictionary<string, string> Read()
    {
        if (!File.Exists(path))
            return [];

        try
        {
            var content = File.ReadAllBytes(path);
            return JsonSerializer.Deserialize<Dictionary<string, string>>(seal == null ? content : seal.Open(content)) ?? [];
        }
        catch (Exception error) when (error is JsonException or CryptographicException)
        {
            File.Move(path, path + ".unreadable", overwrite: true);
            return [];
        }
    }
}
