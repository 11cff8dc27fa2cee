namespace Tovmark.Localization;

/// <summary>What a key stands for in one language.</summary>
public sealed class LanguageValue(string key, LanguageValue.EType type, string str)
{
    private static readonly Dictionary<string, int> KeyIds = [];

    [Serialized] private readonly string _key = key;
    [Serialized] private EType _type = type;
    [Serialized] private string _str = str;

    public LanguageValue()
        : this("", EType.String, "")
    {
    }

    public enum EType : byte
    {
        String = 0,
        Texture = 1,
        Sprite = 2,
        AudioClip = 3,
    }

    public string Key => _key;

    public EType Type => _type;

    /// <summary>The text itself, or the path of the picture or sound in the language's bundle.</summary>
    public string Str => _str;

    /// <summary>The same number for the same text, as long as the process lives.</summary>
    public static int KeyToID(string key)
    {
        lock (KeyIds)
            return KeyIds.TryGetValue(key, out var id) ? id : KeyIds[key] = KeyIds.Count;
    }

    public void SetValue(EType newType, string newStr) => (_type, _str) = (newType, newStr);
}
