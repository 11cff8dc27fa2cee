/*
 * Builds tables of looks for built-in flavours whose values come from a short list. The
 * constructor fills them all at once, and named icons fetch their sprites at that moment, so
 * SpriteRepo must be ready by then: a sprite that is missing stays missing in its look. Colours
 * are matched by member name, orientations and functions by position, the others by a rule for
 * each member or number.
 */
using static Programming.ValueFlavourType;

namespace Programming.Block.View;

/// <summary>The looks of all values that are chosen from a few.</summary>
internal sealed class LookTables
{
    /// <summary>
    /// The keys must equal the enumeration members' names, because ColorNamed looks them up by the
    /// member's ToString.
    /// </summary>
    private static readonly Dictionary<string, SmallLibValueLook> Colors = new()
    {
        ["Black"] = new ColorLook(41, 41, 41),
        ["Purple"] = new ColorLook(213, 128, 255),
        ["Blue"] = new ColorLook(77, 184, 255),
        ["Cyan"] = new ColorLook(102, 255, 255),
        ["Green"] = new ColorLook(102, 255, 102),
        ["Yellow"] = new ColorLook(255, 255, 77),
        ["Orange"] = new ColorLook(255, 153, 51),
        ["Red"] = new ColorLook(255, 51, 51),
        ["White"] = new ColorLook(245, 244, 240),
    };

    private static readonly ColorLook Turquoise = new(102, 255, 204);

    /// <summary>
    /// The order matters: names are paired with the members as Enum.GetValues returns them, by
    /// unsigned value, so a negative member comes after the positive ones. A member left without a
    /// name gets a null look.
    /// </summary>
    private static readonly string[] Orientations = ["normal", "upright", "bottom_up", "left", "right", "upside_down", "auto"];

    /// <summary>
    /// Paired by position like the orientations, so a name inserted in the middle shifts the icons
    /// of all functions after it.
    /// </summary>
    private static readonly string[] Functions =
        ["round", "floor", "ceil", "abs", "sqrt", "square", "exp", "log10", "log", "sin", "cos", "tan", "asin", "acos", "atan", "rad2deg"];

    /// <summary>
    /// Field initialisers run before the constructor's body, so this look exists when ColorNamed
    /// needs it there.
    /// </summary>
    private readonly IconLook noColor = new("noColorIcon@2x", showBorder: true);
    private readonly Dictionary<ValueFlavourType, LookTable> tables;

    /// <summary>
    /// The two greens are set by hand: by name alone, Green would get the plain green and Green2,
    /// which has no entry, the no-colour icon. Hub addresses are shown counted from one, in two
    /// digits: number 0 reads "01".
    /// </summary>
    public LookTables() => tables = new()
    {
        [HubColorOut] = LookTable.Of<HubColorOutColorCode>("HubColorOutColorCode", code => code switch
        {
            HubColorOutColorCode.Green => Turquoise,
            HubColorOutColorCode.Green2 => Colors["Green"],
            _ => ColorNamed(code),
        }),
        [VisionColorOut] = LookTable.Of<VisionOutColorCode>("VisionOutColorCode", code => ColorNamed(code)),
        [VisionColorIn] = LookTable.Of<VisionInColorCode>("VisionInColorCode", code => ColorNamed(code)),
        [HubTiltOrientation] = LookTable.Of<HubTiltOrientationCode>("HubTiltOrientationCode", Icons("icnHubTilt-", Orientations)),
        [HubTiltOrientationConfig] = LookTable.Of<HubTiltOrientationConfigCode>("HubTiltOrientationConfigCode", Icons("icnHubTilt-", Orientations)),
        [UnaryMathOperation] = LookTable.Of<UnaryMathOperationCode>("UnaryMathOperation", Icons("icnMath-", Functions)),
        [HubPort] = LookTable.Of<HubPortCode>("HubPortCode", code => code switch
        {
            HubPortCode.Internal => Icon("icnPort-Internal"),
            HubPortCode.UNKNOWN => new TextLook("?"),
            _ => new TextLook(code.ToString()),
        }),
        [IOType] = LookTable.Of<IOTypeCode>("IOTypeCode", code => Icon("icnIOType-" + code)),
        [Dimension] = LookTable.Of<DimensionCode>("DimensionCode", code => new TextLook(code.ToString())),
        [Hexadecimal] = Numbers("HexadecimalCode", 16, digit => new TextLook($"{digit:X}")),
        [ButtonSensor] = LookTable.Of<ButtonSensorCode>("ButtonSensorCode", code =>
            Icon(code == ButtonSensorCode.NothingPressed ? "icnInteger-0" : "icnButton-" + code)),
        [RotationDirection] = LookTable.Of<RotationDirectionCode>("RotationDirectionCode", code => Icon("icnRotationDirection-" + code)),
        [MotorEndState] = LookTable.Of<MotorEndStateCode>("MotorEndStateCode", code => Icon("icnEndState-" + code)),
        [SmallInteger] = Numbers("SmallInteger", 11, number => Icon("icnInteger-" + number)),
        [HubAddress] = LookTable.Of<HubAddressCode>("HubAddress", code => new TextLook($"{(int)code + 1:D2}")),
    };

    public IconLook False { get; } = Icon("icnInputFalse@2x");

    public IconLook True { get; } = Icon("icnInputTrue@2x");

    /// <summary>
    /// Null for a flavour without a table, which lets the caller look elsewhere.
    /// </summary>
    public LookTable? this[ValueFlavourType type] => tables.GetValueOrDefault(type);

    /// <summary>
    /// The keys run from 0 to count − 1: 16 gives the digits 0 to F, and 11 the integers 0 to 10.
    /// </summary>
    private static LookTable Numbers(string name, int count, Func<int, SmallLibValueLook> lookOf) =>
        new(name, Enumerable.Range(0, count).ToDictionary(number => number, lookOf));

    private static IconLook Icon(string name) => new(name, showBorder: false);

    private static IEnumerable<SmallLibValueLook> Icons(string prefix, IEnumerable<string> names) => names.Select(name => Icon(prefix + name));

    /// <summary>The colour that the member is named after; off is the only one that isn't.</summary>
    private SmallLibValueLook ColorNamed(Enum code) => Colors.GetValueOrDefault(code.ToString(), noColor);
}
