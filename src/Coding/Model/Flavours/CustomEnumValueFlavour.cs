namespace Programming;

/// <summary>A small set of pictures from the enumeration library, which is loaded when it is first needed.</summary>
internal sealed class CustomEnumValueFlavour : ValueFlavour
{
    private CustomEnum? customEnum;
    private int minValue;
    private int maxValue;

    /// <param name="flavourString">The enumeration's name in the library, which begins with "/".</param>
    public CustomEnumValueFlavour(string flavourString)
    {
        Name = flavourString ?? throw new NullReferenceException("FlavourString may not be null");
    }

    /// <summary>That of the enumeration.</summary>
    public string Name { get; }

    /// <summary>Empty when it can't be loaded.</summary>
    public CustomEnum CustomEnum
    {
        get
        {
            if (customEnum is null)
            {
                customEnum = EnumLibrary.Instance.GetEnum(Name) ?? new CustomEnum(Name, new PCustomEnum());
                (minValue, maxValue) = (customEnum.MinValue, customEnum.MaxValue);
            }

            return customEnum;
        }
    }

    /// <summary>0 until the enumeration has been loaded.</summary>
    public override object MinValue => minValue;

    /// <inheritdoc cref="MinValue"/>
    public override object MaxValue => maxValue;

    public override ValueFlavourCategory Category => ValueFlavourCategory.Enum;

    public override bool Equals(ValueFlavour? other) => other is CustomEnumValueFlavour custom && custom.Name == Name;

    public override int GetHashCode() => Name.GetHashCode();

    public override string ToString() => $"[CustomEnumValueFlavour {Name}]";

    public override Type GetEnumType() => typeof(SmallIntegerCode);

    public override object ClosestValue(object itemValue) => minValue;

    public override void PreloadEnum() => _ = CustomEnum;

    public override bool HasItemValue(object itemValue) => CustomEnum.Contents.items.ContainsKey(Parameter.AsItemValue(itemValue));

    public override bool GetBigLib(out IBigLib? bigLib, out Func<IBigLibItem, int>? itemToValue)
    {
        (bigLib, itemToValue) = (null, null);
        return false;
    }

    public SmallLibModel CreateSmallLibModel() => CustomEnum.CreateSmallLibModel(this);

    public Sprite? GetLandscapeIcon(int itemValue) => CustomEnum.GetLandscapeIcon(itemValue);
}
