namespace Tovmark.Localization;

/// <summary>A key as its users keep it: after the first look-up no text is compared any more.</summary>
public sealed class LanguageKey(string key = "")
{
    [Serialized] private readonly string _key = key;
    private int _propertyId = -1;

    public int PropertyId => _propertyId >= 0 ? _propertyId : _propertyId = LanguageValue.KeyToID(_key);

    public override string ToString() => _key;
}
