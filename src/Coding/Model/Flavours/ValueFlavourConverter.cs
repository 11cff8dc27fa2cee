/*
 * Writes a flavour as its name and reads it back from a name, a number or null. Names go through
 * ValueFlavour.FromString; numbers are taken as ValueFlavourType. An unknown name or number gives
 * a plain flavour and a warning instead of an exception.
 */
using System.Globalization;
using Kivo.Logger;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace Programming;

/// <summary>Flavours are stored by name. Older files number them.</summary>
public sealed class ValueFlavourConverter : JsonCreationConverter<ValueFlavour>
{
    private static readonly ILog Logger = LogManager.GetLogger<ValueFlavourConverter>();

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        writer.WriteValue(ValueFlavour.ToString((ValueFlavour?)value));

    protected override ValueFlavour CreateFromString(Type objectType, string text) => ValueFlavour.FromString(text);

    protected override ValueFlavour CreateFromNumber(Type objectType, IConvertible number)
    {
        // The fraction is dropped first, so 3.7 is read as 3; the cast accepts undefined numbers,
        // hence the check after it.
        var type = (ValueFlavourType)Rounding.TowardsZero(number.ToDouble(CultureInfo.InvariantCulture));
        if (Enum.IsDefined(type))
            return new BuiltinValueFlavour(type);

        Logger.Warn("Unknown value flavour index: " + number.ToString(CultureInfo.InvariantCulture));
        return ValueFlavour.Plain;
    }

    protected override ValueFlavour CreateFromNull(Type objectType) => ValueFlavour.Plain;
}
