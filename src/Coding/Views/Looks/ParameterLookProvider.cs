using Pivra;

namespace Programming.Block.View;

/// <summary>Tells how a value that is chosen, not written, is shown.</summary>
internal static class ParameterLookProvider
{
    /// <summary>How many pictures of the large libraries are kept at hand.</summary>
    public const int BigLibLookCacheSize = 100;

    private static readonly ColorLook FallbackLook = new(0, 255, 255);
    private static readonly ClassWide<LookTables> Tables = new(() => new LookTables());
    private static readonly ClassWide<IconLookCache> BigLibLookCache = new(() => new IconLookCache(BigLibLookCacheSize));

    /// <summary>None for values that are written as numbers; also none, with an error in the log, for one that the flavour doesn't have.</summary>
    public static SmallLibValueLook? GetLookFromFlavor(ValueFlavour? valueFlavor, int value) => valueFlavor switch
    {
        BuiltinValueFlavour builtin => GetLookFromFlavor(builtin, value),
        CustomEnumValueFlavour custom => GetLookFromFlavor(custom, value),
        _ => null,
    };

    public static SmallLibValueLook? GetLookFromFlavor(BuiltinValueFlavour valueFlavor, int value)
    {
        if (valueFlavor.Type == ValueFlavourType.VariableID)
            return Unmanaged(VariableIconLibrary.Instance?.GetIconForIndex(value));
        if (Tables.Value[valueFlavor.Type] is { } table)
            return table.Find(valueFlavor.Type == ValueFlavourType.HubPort ? PortOf(value) : value);

        return valueFlavor.Category == ValueFlavourCategory.BigLib ? BigLibLookCache.Value.Lookup(valueFlavor, value) : null;
    }

    public static SmallLibValueLook? GetLookFromFlavor(CustomEnumValueFlavour valueFlavor, int value) =>
        Unmanaged(valueFlavor.GetLandscapeIcon(value));

    public static SmallLibValueLook GetLookFromFlavor(ValueFlavour? valueFlavor, bool value) =>
        (valueFlavor is CustomEnumValueFlavour custom ? GetLookFromFlavor(custom, value ? 1 : 0) : null)
        ?? (value ? Tables.Value.True : Tables.Value.False);

    /// <summary>Cyan where the value isn't shown as a colour.</summary>
    public static Color GetColorFromFlavor(ValueFlavour? valueFlavor, int value) =>
        (GetLookFromFlavor(valueFlavor, value) as ColorLook ?? FallbackLook).Color;

    /// <summary>A port of another hub than the first looks like any port.</summary>
    private static int PortOf(int value) =>
        KivoDeviceAddressAndPortValueConverter.GetPortValue(value) is var port && Enum.IsDefined((HubPortCode)port) ? port : value;

    private static IconLook? Unmanaged(Sprite? icon) => icon is null ? null : new IconLook(icon, SpriteSource.Unmanaged);
}
