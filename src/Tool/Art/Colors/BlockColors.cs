using Engine.Drawing;

namespace Tool.Art.Colors;

/// <summary>The colours of the blocks. Each set of four tones comes from one colour, as if light fell on it from above.</summary>
internal static class BlockColors
{
    /// <summary>Less than this, and two colours can't be told apart at a glance.</summary>
    private const float Distinct = 0.07f;

    private static readonly (string Suffix, float Light)[] Tones = [("Top", 0.06f), ("Bottom", 0), ("Highlight", 0.17f), ("Shadow", -0.15f)];

    private static readonly (string Name, string Base)[] Categories =
    [
        ("FlowControl", "DB7D0E"),
        ("Hardware", "287D20"),
        ("AdvHardware", "00442D"),
        ("Sensor", "0097F9"),
        ("AdvSensor", "2E48B6"),
        ("Sound", "C357CB"),
        ("UserSound", "710075"),
        ("Variable", "E03549"),
        ("Math", "20908B"),
        ("CompositeBlock", "8B2EEF"),
        ("Tzr_1", "6A4C0F"),
        ("Undefined", "464E58"),
    ];

    /// <summary>For the blocks that a child makes.</summary>
    private static readonly (string Name, string Base)[] Choices =
    [
        ("CompositeBlock", "8B2EEF"),
        ("Red", "CE0135"),
        ("Orange", "D48201"),
        ("Green", "0E6B0D"),
        ("Teal", "13877E"),
        ("Blue", "2099EA"),
        ("Pink", "F736B4"),
        ("Brown", "59280F"),
        ("Navy", "0F2868"),
    ];

    /// <summary>For tabs that no category is named after. Their pictures tell them apart.</summary>
    private static readonly (string Name, string Base)[] Tabs =
    [
        ("CompositeBlockPaletteTab", "8B2EEF"),
        ("CompositeBlock2", "5A2BC2"),
        ("CompositeBlock3", "B01E8F"),
        ("CompositeBlock4", "3D2A86"),
        ("SoftDevice", "13677E"),
    ];

    /// <summary>All tones by name.</summary>
    public static IEnumerable<KeyValuePair<string, string>> All =>
        from set in Categories.Concat(Choices).Concat(Tabs).Distinct()
        from tone in Tones
        select KeyValuePair.Create($"Final_{set.Name}_{tone.Suffix}", Paint.From(Color.FromHex(set.Base)).Lit(tone.Light).ToHex());

    /// <summary>Pairs that somebody would mix up.</summary>
    public static IEnumerable<string> Confusions => Among(Categories).Concat(Among(Choices));

    private static IEnumerable<string> Among((string Name, string Base)[] sets) =>
        from sight in Sight.All
        from one in sets
        from other in sets
        where string.CompareOrdinal(one.Name, other.Name) < 0
        let distance = sight.See(Color.FromHex(one.Base)).DistanceTo(sight.See(Color.FromHex(other.Base)))
        where distance < Distinct
        select $"{one.Name} and {other.Name} look alike to {sight.Name} eyes ({distance:0.000}).";
}
