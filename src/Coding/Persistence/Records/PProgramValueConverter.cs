/*
 * Stores a program value as a bare JSON literal and rebuilds it from one. WriteJson picks the
 * literal by the value's type, and the Create methods turn each kind of literal back into a value.
 * The type itself is not written, so on reading the literal alone decides it: 1 is a number, "1" a
 * text.
 */
using System.Globalization;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace Programming.Persistence;

public sealed class PProgramValueConverter : JsonCreationConverter<PProgramValue>
{
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var programValue = ((PProgramValue)value!).Value;
        switch (programValue.Type)
        {
            case ParameterValueType.Undefined:
                writer.WriteNull();
                break;
            case ParameterValueType.Number:
                writer.WriteValue(programValue.NumericValue);
                break;
            case ParameterValueType.Boolean:
                writer.WriteValue(programValue.BoolValue);
                break;
            case ParameterValueType.String:
                writer.WriteValue(programValue.StringValue);
                break;
            default:
                throw new ArgumentException("Unexpected value type: " + programValue.Type);
        }
    }

    protected override PProgramValue CreateFromNull(Type objectType) => new(new ProgramValue());

    /// <summary>
    /// Whole numbers become floats too: 3 is read as 3f, and 16777217 as 16777216f, since a float
    /// can't hold every whole number above 2^24.
    /// </summary>
    protected override PProgramValue CreateFromNumber(Type objectType, IConvertible number) =>
        new(new ProgramValue(number.ToSingle(CultureInfo.InvariantCulture)));

    protected override PProgramValue CreateFromBool(Type objectType, bool value) => new(new ProgramValue(value));

    protected override PProgramValue CreateFromString(Type objectType, string text) => new(new ProgramValue(text));
}
