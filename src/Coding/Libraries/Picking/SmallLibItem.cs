using System.Globalization;

namespace Programming;

/// <summary>One of the few values that a small picker offers.</summary>
public sealed class SmallLibItem
{
    private AudioJob? preview;

    public SmallLibItem()
    {
    }

    /// <param name="customEnum">The enumeration that it belongs to, if any.</param>
    public SmallLibItem(string name, int index, Sprite? icon, PCustomEnum? customEnum)
    {
        Name = name;
        FlavourDependentValueIndex = index;
        StringValue = index.ToString(CultureInfo.InvariantCulture);
        NormalIcon = icon;
        HasPreview = customEnum?.HasAudioPreview ?? false;
    }

    public string Name { get; init; } = "";

    /// <summary>"True", "False", a number, or the name of an enumeration's member.</summary>
    public string StringValue { get; init; } = "";

    /// <summary>The number that the item stands for.</summary>
    public int FlavourDependentValueIndex { get; set; }

    public Sprite? NormalIcon { get; set; }

    public bool DevelopmentOnly { get; init; }

    /// <summary>Whether a tap also plays the sound of that number.</summary>
    public bool HasPreview { get; init; }

    /// <summary>Works out its number from its text, for an item of an enumeration.</summary>
    public void Initialize(ValueFlavour flavour) => FlavourDependentValueIndex = flavour is CustomEnumValueFlavour
        ? int.Parse(StringValue, CultureInfo.InvariantCulture)
        : Convert.ToInt32(Enum.Parse(flavour.GetEnumType(), StringValue, ignoreCase: true), CultureInfo.InvariantCulture);

    public void PreviewAction(Action? onPreviewComplete) =>
        preview = AudioPlaybackEngine.Instance?.PlayAudioClip(AudioPlaybackOptions.PreviewOf(FlavourDependentValueIndex, onPreviewComplete));

    public void InterruptPreview()
    {
        preview?.StopPlayback(cancelDoneCallback: false);
        preview = null;
    }
}
