using Kivo.Logger;

namespace Programming;

/// <summary>
/// What kind of thing a number is to the child: a speed, a colour, a port. It fixes the number's range and how it is
/// chosen. Flavours are compared by value: any number of equal ones may exist.
/// </summary>
public abstract class ValueFlavour : IEquatable<ValueFlavour>
{
    /// <summary>The largest magnitude that numbers are shown and entered with.</summary>
    public const float ValueLimit = 9999.99f;

    public const int DecimalsLimit = 6;

    public static readonly ValueFlavour Plain = new BuiltinValueFlavour();

    private static readonly ILog Logger = LogManager.GetLogger<ValueFlavour>();

    /// <summary><see cref="ValueFlavourType.Plain"/> for custom enumerations too.</summary>
    public ValueFlavourType Type { get; protected init; }

    /// <summary>A float, or an int for an enumeration.</summary>
    public abstract object MinValue { get; }

    /// <inheritdoc cref="MinValue"/>
    public abstract object MaxValue { get; }

    public abstract ValueFlavourCategory Category { get; }

    public bool HasIcons => GetSliderIcons() is not null;

    public static bool operator ==(ValueFlavour? a, ValueFlavour? b) => a is null ? b is null : a.Equals(b);

    public static bool operator !=(ValueFlavour? a, ValueFlavour? b) => !(a == b);

    /// <summary>The name under which the flavour is stored.</summary>
    public static string? ToString(ValueFlavour? flavour) => flavour switch
    {
        BuiltinValueFlavour => flavour.Type.ToString(),
        CustomEnumValueFlavour custom => custom.Name,
        _ => null,
    };

    public static ValueFlavour FromString(string name)
    {
        if (IsFlavourLibraryNameFormat(name))
            return new CustomEnumValueFlavour(name);

        // A comma would join several kinds into another one.
        if (!name.Contains(',') && Enum.TryParse<ValueFlavourType>(name, ignoreCase: true, out var type) && Enum.IsDefined(type))
            return new BuiltinValueFlavour(type);

        Logger.Warn("Unknown value flavour name: " + name);
        return Plain;
    }

    /// <summary>Whether the name is that of a custom enumeration.</summary>
    public static bool IsFlavourLibraryNameFormat(string name) => name.StartsWith('/');

    public abstract bool Equals(ValueFlavour? other);

    public sealed override bool Equals(object? obj) => Equals(obj as ValueFlavour);

    public abstract override int GetHashCode();

    /// <summary>An item of the enumeration to stand in for a value that is none.</summary>
    public abstract object? ClosestValue(object itemValue);

    /// <summary>Loads what a custom enumeration needs before it is first shown.</summary>
    public abstract void PreloadEnum();

    /// <exception cref="ArgumentOutOfRangeException">The category isn't <see cref="ValueFlavourCategory.Enum"/>.</exception>
    public abstract Type GetEnumType();

    /// <summary>Whether the enumeration has an item of this value.</summary>
    public abstract bool HasItemValue(object itemValue);

    /// <param name="itemToValue">The value that stands for an item of the library.</param>
    /// <returns>Whether values are chosen from such a library.</returns>
    public abstract bool GetBigLib(out IBigLib? bigLib, out Func<IBigLibItem, int>? itemToValue);

    /// <summary>The pictures at the low and the high end of a slider.</summary>
    public IReadOnlyList<Sprite?>? GetSliderIcons() => SpriteRepo.Instance?.GetIconsForFlavour(this);
}
