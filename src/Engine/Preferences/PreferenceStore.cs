using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using Engine.Files;

namespace Engine.Preferences;

/// <summary>
/// Preferences in one file. One that makes no sense counts as none, and is put aside. While it is refused for a moment, whoever
/// saves hears of it.
/// </summary>
public sealed class PreferenceStore : IPreferences
{
    private readonly string path;
    private readonly UserSeal? seal;

    /// <summary>None for a key that was deleted before the file could be read.</summary>
    private readonly FileContent<Dictionary<string, string?>> file;

    private bool isChanged;

    /// <param name="path">The file. It comes with the first save.</param>
    /// <param name="seal">Keeps the content from everyone but the user.</param>
    public PreferenceStore(string path, UserSeal? seal = null)
    {
        this.path = path;
        this.seal = seal;
        file = new(Read, Change);
    }

    /// <summary>Settings and flags.</summary>
    public static PreferenceStore In(Folders folders) => new(Path.Combine(folders.PersistentData, "preferences.json"));

    /// <summary>Secrets such as the user's session.</summary>
    public static PreferenceStore ProtectedIn(Folders folders) =>
        new(Path.Combine(folders.PersistentData, "protected"), new UserSeal(Path.Combine(folders.PersistentData, "protected.key")));

    private Dictionary<string, string?> Values => file.Value;

    public int GetInt(string key, int fallback = 0) =>
        int.TryParse(Values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public float GetFloat(string key, float fallback = 0) =>
        float.TryParse(Values.GetValueOrDefault(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void SetFloat(string key, float value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public string GetString(string key, string fallback = "") => Values.GetValueOrDefault(key) ?? fallback;

    public void SetString(string key, string value)
    {
        Values[key] = value;
        isChanged = true;
    }

    public bool HasKey(string key) => Values.GetValueOrDefault(key) is not null;

    public void DeleteKey(string key)
    {
        isChanged |= Values.Remove(key) || !file.IsRead;
        if (!file.IsRead)
            Values[key] = null;
    }

    public void DeleteAll()
    {
        isChanged |= Values.Count > 0 || !file.IsRead;
        file.Replace([]);
    }

    public void Save()
    {
        if (!isChanged)
            return;

        var content = JsonSerializer.SerializeToUtf8Bytes(file.Read());
        SafeFile.Write(path, file => file.Write(seal == null ? content : seal.Close(content)), onlyForUser: seal != null);
        isChanged = false;
    }

    private static void Change(Dictionary<string, string?> news, Dictionary<string, string?> stored)
    {
        foreach (var (key, value) in news)
        {
            if (value is null)
                stored.Remove(key);
            else
                stored[key] = value;
        }
    }

    private Dictionary<string, string?> Read()
    {
        if (!File.Exists(path))
            return [];

        try
        {
            var content = File.ReadAllBytes(path);
            return JsonSerializer.Deserialize<Dictionary<string, string?>>(seal == null ? content : seal.Open(content)) ?? [];
        }
        catch (Exception error) when (error is JsonException or CryptographicException)
        {
            File.Move(path, path + ".unreadable", overwrite: true);
            return [];
        }
    }
}
