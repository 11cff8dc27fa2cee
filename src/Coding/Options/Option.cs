using System.Globalization;
using Pivra;

namespace Programming;

/// <summary>Something that the player has chosen, kept from run to run.</summary>
public sealed class Option(string saveKey, object defaultValue)
{
    private const string SavingPrefix = "ZIBOption";

    private readonly string saveKey = SavingPrefix + saveKey;
    private string stringValue = App.World.Preferences.GetString(SavingPrefix + saveKey, Text(defaultValue));

    public string StringValue
    {
        get => stringValue;
        set
        {
            if (value == stringValue)
                return;

            App.World.Preferences.SetString(saveKey, value);
            stringValue = value;
        }
    }

    /// <summary>False when the text is neither "True" nor "False".</summary>
    public bool BoolValue
    {
        get => bool.TryParse(stringValue, out var value) && value;
        set => StringValue = Text(value);
    }

    /// <summary>0 when the text is no whole number.</summary>
    public int IntegerValue
    {
        get => int.TryParse(stringValue, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
        set => StringValue = Text(value);
    }

    private static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
