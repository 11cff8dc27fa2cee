/*
 * Pairs a type tag with one property for each kind of value. Constructors fill the property that
 * belongs to the tag and leave the others at 0, false or null; AsObjectValue goes by the tag to
 * pick it out again. Equality, as in any record, compares the tag and the three values.
 */
using System.Globalization;

namespace Programming;

/// <summary>A typed literal, as definitions and records hold it.</summary>
public sealed record ProgramValue
{
    /// <summary>
    /// Leaves the type Undefined, which AsObjectValue turns into null.
    /// </summary>
    public ProgramValue()
    {
    }

    public ProgramValue(bool value)
    {
        Type = ParameterValueType.Boolean;
        BoolValue = value;
    }

    public ProgramValue(float value)
    {
        Type = ParameterValueType.Number;
        NumericValue = value;
    }

    public ProgramValue(string? value)
    {
        Type = ParameterValueType.String;
        StringValue = value;
    }

    /// <exception cref="ArgumentException">The value isn't of that type.</exception>
    public ProgramValue(ParameterValueType type, object? value)
    {
        Type = type;
        // Numbers of any width and members of enumerations are narrowed to float. Only a text may
        // be null; a missing number or boolean is refused, and so is anything of type Undefined,
        // even null.
        switch (type, value)
        {
            case (ParameterValueType.Number, not null) when Parameter.IsNumber(value):
                NumericValue = Convert.ToSingle(value, CultureInfo.InvariantCulture);
                break;
            case (ParameterValueType.String, string or null):
                StringValue = (string?)value;
                break;
            case (ParameterValueType.Boolean, bool truth):
                BoolValue = truth;
                break;
            default:
                throw new ArgumentException($"{value ?? "Nothing"} is no value of type {type}.");
        }
    }

    public ParameterValueType Type { get; }

    public float NumericValue { get; }

    public bool BoolValue { get; }

    public string? StringValue { get; }

    public object? AsObjectValue() => Type switch
    {
        ParameterValueType.Undefined => null,
        ParameterValueType.Number => NumericValue,
        ParameterValueType.Boolean => BoolValue,
        ParameterValueType.String => StringValue,
        _ => throw new ArgumentException($"There is no value type {Type}."),
    };
}
