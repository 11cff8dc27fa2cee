/*
 * Builds the models from which SmallLibAdorner makes its buttons. All returns the truth values,
 * the block kinds and the block colours, and then one library for each flavour in the Enum
 * category. For those, OfEnumeration lists the members and MemberItem works out an item's value
 * and icon. Nothing is cached, so each call of All builds new items.
 */
using Programming.Block.View;
using static Programming.ValueFlavourType;

namespace Programming;

/// <summary>What the pickers offer. A member of an enumeration has the picture that it has on its block.</summary>
internal static class BuiltinSmallLibraries
{
    public const string Truth = nameof(AdornerType.Bool);
    public const string BlockType = "BlockType";
    public const string ColorCategory = "ColorCategory";

    /// <summary>
    /// The order is that of the buttons: nine names in three columns make three rows.
    /// ColorSetAdorner puts "Final_" before a name to look up its colour, so the names have to
    /// match the colour library.
    /// </summary>
    private static readonly string[] BlockColors =
        ["Red", "Orange", "Brown", "Green", "Teal", "Blue", "Navy", BlockCategoryColorLibrary.CompositeBlockColorName, "Pink"];

    /// <summary>Members that are the bounds of their enumeration or the lack of a value.</summary>
    private static readonly string[] NoChoices = [nameof(SmallIntegerCode.MIN), nameof(SmallIntegerCode.MAX), nameof(HubPortCode.UNKNOWN)];

    public static IEnumerable<SmallLibModel> All() =>
    [
        new()
        {
            Name = Truth,
            ParameterValueType = ParameterValueType.Boolean,
            SmallLibItems = [TruthItem(true), TruthItem(false)],
        },
        new()
        {
            Name = BlockType,
            ParameterValueType = ParameterValueType.Number,
            NumberOfColumns = 3,
            SmallLibItems = [KindItem(Programming.BlockType.Instruction), KindItem(Programming.BlockType.Trigger), KindItem(Programming.BlockType.Reporter)],
        },
        new()
        {
            Name = ColorCategory,
            SmallLibType = SmallLibType.Color,
            ParameterValueType = ParameterValueType.String,
            NumberOfColumns = 3,
            SmallLibItems = [.. BlockColors.Select(name => new SmallLibItem { Name = name, StringValue = name })],
        },
        .. Enum.GetValues<ValueFlavourType>().Select(type => new BuiltinValueFlavour(type)).Where(flavour => flavour.Category == ValueFlavourCategory.Enum).Select(OfEnumeration),
    ];

    /// <summary>
    /// SmallLibAdorner parses StringValue back into a bool, so it has to stay "True" or "False".
    /// </summary>
    private static SmallLibItem TruthItem(bool value) => new()
    {
        Name = value.ToString(),
        StringValue = value.ToString(),
        FlavourDependentValueIndex = value ? 1 : 0,
        NormalIcon = IconOf(ParameterLookProvider.GetLookFromFlavor(ValueFlavour.Plain, value)),
    };

    /// <summary>
    /// The bare name BlockType means the constant above, so the enumeration needs its namespace
    /// here.
    /// </summary>
    private static SmallLibItem KindItem(Programming.BlockType kind) => new(kind.ToString(), (int)kind, SpriteRepo.Instance?.GetSpriteFromName("icnBlockType-" + kind), null);

    /// <summary>
    /// Enum.GetNames orders by unsigned value, with negative members last, so the items are sorted
    /// again by their signed index.
    /// </summary>
    private static SmallLibModel OfEnumeration(BuiltinValueFlavour flavour) => new()
    {
        Name = flavour.Type.ToString(),
        SmallLibType = flavour.Type is HubColorOut or VisionColorOut or VisionColorIn ? SmallLibType.Color : SmallLibType.Icon,
        ParameterValueType = ParameterValueType.Number,
        ValueFlavour = flavour,
        SmallLibItems = [.. Enum.GetNames(flavour.GetEnumType()).Except(NoChoices).Select(name => MemberItem(flavour, name)).OrderBy(item => item.FlavourDependentValueIndex)],
    };

    private static SmallLibItem MemberItem(BuiltinValueFlavour flavour, string name)
    {
        var item = new SmallLibItem { Name = name, StringValue = name };
        // Comes before the icon, which is looked up by the item's FlavourDependentValueIndex.
        item.Initialize(flavour);
        // A look with the text "7" leads to the sprite "icnInteger-7", while "10" leads to
        // "icnText-10".
        item.NormalIcon = IconOf(ParameterLookProvider.GetLookFromFlavor(flavour, item.FlavourDependentValueIndex));
        return item;
    }

    /// <summary>None for a dot of colour.</summary>
    private static Sprite? IconOf(SmallLibValueLook? look) => look switch
    {
        IconLook icon => icon.IconSprite,
        TextLook { Value: [>= '0' and <= '9'] } digit => SpriteRepo.Instance?.GetSpriteFromName("icnInteger-" + digit.Value),
        TextLook text => SpriteRepo.Instance?.GetSpriteFromName("icnText-" + text.Value),
        _ => null,
    };
}
