/*
 * Gives the limits, category and item checks of the built-in flavours, looked up by their
 * ValueFlavourType. Kinds in Enumerations take their values from a C# enumeration, the others get
 * limits from MinValues and MaxValues. Limits is worked out from these tables once, and MinValue
 * and MaxValue only read it. GetEnumType, HasItemValue and ClosestValue work for enumeration kinds
 * alone, so check Category first.
 */
namespace Programming;

public sealed class BuiltinValueFlavour : ValueFlavour
{
    /// <summary>The kinds without an entry have no lower limit.</summary>
    public static readonly IReadOnlyDictionary<ValueFlavourType, float> MinValues = new Dictionary<ValueFlavourType, float>
    {
        [ValueFlavourType.Percentage] = 0,
        [ValueFlavourType.Distance] = 0,
        [ValueFlavourType.DistancePercentage] = 0,
        [ValueFlavourType.Volume] = 0,
        [ValueFlavourType.SignedPercentage] = -100,
        [ValueFlavourType.Power] = -100,
        [ValueFlavourType.Speed] = -100,
        [ValueFlavourType.Time] = 0,
        [ValueFlavourType.Steering] = -100,
        [ValueFlavourType.ReflectedLight] = 0,
        [ValueFlavourType.HorizontalSlider] = -100,
        [ValueFlavourType.VerticalSlider] = -100,
        [ValueFlavourType.VolumeOut] = 0,
    };

    /// <summary>The kinds without an entry have no upper limit.</summary>
    public static readonly IReadOnlyDictionary<ValueFlavourType, float> MaxValues = new Dictionary<ValueFlavourType, float>
    {
        [ValueFlavourType.Percentage] = 100,
        [ValueFlavourType.Distance] = 10,
        [ValueFlavourType.DistancePercentage] = 100,
        [ValueFlavourType.Volume] = 10,
        [ValueFlavourType.SignedPercentage] = 100,
        [ValueFlavourType.Power] = 100,
        [ValueFlavourType.Speed] = 100,
        [ValueFlavourType.Steering] = 100,
        [ValueFlavourType.ReflectedLight] = 10,
        [ValueFlavourType.HorizontalSlider] = 100,
        [ValueFlavourType.VerticalSlider] = 100,
        [ValueFlavourType.VolumeOut] = 100,
    };

    /// <summary>
    /// An entry here puts a kind into the category Enum. The table must stay above Limits, as must
    /// MinValues and MaxValues: static initialisers run from top to bottom, and FindLimits reads
    /// all three.
    /// </summary>
    private static readonly Dictionary<ValueFlavourType, Type> Enumerations = new()
    {
        [ValueFlavourType.HubColorOut] = typeof(HubColorOutColorCode),
        [ValueFlavourType.VisionColorOut] = typeof(VisionOutColorCode),
        [ValueFlavourType.VisionColorIn] = typeof(VisionInColorCode),
        [ValueFlavourType.HubTiltOrientation] = typeof(HubTiltOrientationCode),
        [ValueFlavourType.UnaryMathOperation] = typeof(UnaryMathOperationCode),
        [ValueFlavourType.SmallInteger] = typeof(SmallIntegerCode),
        [ValueFlavourType.HubTiltOrientationConfig] = typeof(HubTiltOrientationConfigCode),
        [ValueFlavourType.HubPort] = typeof(HubPortCode),
        [ValueFlavourType.IOType] = typeof(IOTypeCode),
        [ValueFlavourType.HubAddress] = typeof(HubAddressCode),
        [ValueFlavourType.RotationDirection] = typeof(RotationDirectionCode),
        [ValueFlavourType.Dimension] = typeof(DimensionCode),
        [ValueFlavourType.ButtonSensor] = typeof(ButtonSensorCode),
        [ValueFlavourType.MotorEndState] = typeof(MotorEndStateCode),
        [ValueFlavourType.Hexadecimal] = typeof(HexadecimalCode),
    };

    /// <summary>By kind.</summary>
    private static readonly (object Min, object Max)[] Limits = Array.ConvertAll(Enum.GetValues<ValueFlavourType>(), FindLimits);

    public BuiltinValueFlavour(ValueFlavourType type = ValueFlavourType.Plain)
    {
        Type = type;
    }

    /// <summary>
    /// The kind serves as an index, so the members of ValueFlavourType must count up from 0 without
    /// gaps or duplicates. The boxed limit is an int for ports and enumerations, otherwise a float.
    /// </summary>
    public override object MinValue => Limits[(int)Type].Min;

    public override object MaxValue => Limits[(int)Type].Max;

    public override ValueFlavourCategory Category => Type switch
    {
        ValueFlavourType.SoundID or ValueFlavourType.VariableID => ValueFlavourCategory.BigLib,
        _ => Enumerations.ContainsKey(Type) ? ValueFlavourCategory.Enum : ValueFlavourCategory.Default,
    };

    /// <summary>
    /// Two instances of the same kind are equal, and GetHashCode uses the kind too, so they also
    /// match as dictionary keys.
    /// </summary>
    public override bool Equals(ValueFlavour? other) => other is BuiltinValueFlavour && other.Type == Type;

    public override int GetHashCode() => Type.GetHashCode();

    public override string ToString() => $"[BuiltinValueFlavour: {Type}]";

    public override Type GetEnumType() => Enumerations.TryGetValue(Type, out var enumeration)
        ? enumeration
        : throw new ArgumentOutOfRangeException(nameof(Type), Type, "Only flavours of the category Enum have an enumeration.");

    /// <summary>
    /// Enum.IsDefined throws when a number isn't of the enumeration's underlying type, hence the
    /// conversion first.
    /// </summary>
    public override bool HasItemValue(object itemValue) => Enum.IsDefined(GetEnumType(), GetConvertedEnumValue(itemValue));

    /// <summary>The value in the width of the enumeration.</summary>
    public object GetConvertedEnumValue(object itemValue)
    {
        var number = Parameter.AsItemValue(itemValue);
        // Clamping keeps the cast from wrapping: 300 becomes 127, where a bare cast would give 44.
        if (GetEnumType().GetEnumUnderlyingType() == typeof(sbyte))
            return (sbyte)Math.Clamp(number, sbyte.MinValue, sbyte.MaxValue);
        return number;
    }

    public override object ClosestValue(object itemValue)
    {
        var wanted = Parameter.AsItemValue(itemValue);
        // With items 0, 3 and 10, a wanted 5 gives 3. On a tie the item listed first wins. The
        // subtraction is done in long because the distance between two ints can overflow an int.
        return GetConvertedEnumValue(Items(GetEnumType()).MinBy(item => Math.Abs((long)item - wanted)));
    }

    /// <summary>
    /// Nothing to load: the enumerations are compiled types.
    /// </summary>
    public override void PreloadEnum()
    {
    }

    /// <summary>
    /// False, with both results null, means either a kind without a library or a library that has
    /// no Instance at the moment.
    /// </summary>
    public override bool GetBigLib(out IBigLib? bigLib, out Func<IBigLibItem, int>? itemToValue)
    {
        var library = Type switch
        {
            ValueFlavourType.SoundID => SoundLibrary.Instance?.SoundBigLibrary(),
            ValueFlavourType.VariableID => VariableIconLibrary.Instance?.BigLibrary,
            _ => null,
        };
        bigLib = library;
        itemToValue = library is null ? null : library.ValueForItem;
        return library is not null;
    }

    /// <summary>
    /// The port check must come first, because HubPort also stands in Enumerations and would
    /// otherwise be limited to its lowest and highest items.
    /// </summary>
    private static (object Min, object Max) FindLimits(ValueFlavourType type)
    {
        // Ports are combined with the address of their hub.
        if (type == ValueFlavourType.HubPort)
            return (int.MinValue, int.MaxValue);
        if (Enumerations.TryGetValue(type, out var enumeration))
            return (Items(enumeration).Min(), Items(enumeration).Max());

        // Time, for example, has a lower limit of 0 but no upper entry, so it runs from 0 to
        // infinity; Plain is open on both sides.
        return (MinValues.GetValueOrDefault(type, float.NegativeInfinity), MaxValues.GetValueOrDefault(type, float.PositiveInfinity));
    }

    /// <summary>
    /// Unboxes through Convert because some enumerations may be based on sbyte, and a direct cast
    /// of a boxed sbyte to int throws.
    /// </summary>
    private static IEnumerable<int> Items(Type enumeration) => Enum.GetValuesAsUnderlyingType(enumeration).Cast<object>().Select(Convert.ToInt32);
}
