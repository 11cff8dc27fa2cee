using System.Globalization;

namespace Programming.Persistence;

internal static class StoredLiteral
{
    /// <summary>Numbers that aren't finite are written as texts: only the parameter's type tells them from real ones.</summary>
    public static object For(IParameterDefinition parameter, object literal) =>
        parameter.ValueType == ParameterValueType.Number && literal is "NaN" or "Infinity" or "-Infinity"
            ? float.Parse((string)literal, CultureInfo.InvariantCulture)
            : literal;
}
