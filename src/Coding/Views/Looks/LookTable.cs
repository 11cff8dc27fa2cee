using Kivo.Logger;

namespace Programming.Block.View;

/// <summary>The looks of an enumeration's members.</summary>
/// <param name="name">Stands for the table in the log.</param>
/// <param name="looks">By number.</param>
/// <param name="isNarrow">Whether the members have 8 bits: of a value, only those count then.</param>
internal sealed class LookTable(string name, IReadOnlyDictionary<int, SmallLibValueLook> looks, bool isNarrow = false)
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(ParameterLookProvider));

    /// <summary>Each member in turn gets the next look.</summary>
    public static LookTable Of<TCode>(string name, IEnumerable<SmallLibValueLook> looks)
        where TCode : struct, Enum => Of<TCode>(name, Enum.GetValues<TCode>().Zip(looks).ToDictionary().GetValueOrDefault!);

    public static LookTable Of<TCode>(string name, Func<TCode, SmallLibValueLook> lookOf)
        where TCode : struct, Enum =>
        new(
            name,
            Enum.GetValues<TCode>().ToDictionary(code => Convert.ToInt32(code), lookOf),
            isNarrow: Enum.GetUnderlyingType(typeof(TCode)) == typeof(sbyte));

    public SmallLibValueLook? Find(int value)
    {
        if (looks.TryGetValue(isNarrow ? (sbyte)value : value, out var look))
            return look;

        Logger.Error($"Value {value} not defined in {name}");
        return null;
    }
}
