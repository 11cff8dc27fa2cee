namespace Programming;

/// <summary>A rule as definitions store it: by name, and looked up when it is first needed.</summary>
internal abstract class SerializableValueFlavourRule<TRule>
    where TRule : class
{
    private readonly string? flavourName;
    private TRule? rule;

    private protected SerializableValueFlavourRule(string? flavourName)
    {
        this.flavourName = flavourName;
    }

    private protected SerializableValueFlavourRule(TRule rule)
    {
        this.rule = rule;
    }

    public string? FlavourName => rule is null ? flavourName : ToName(rule);

    public TRule Rule
    {
        get => rule ??= FromName(flavourName);
        set => rule = value;
    }

    protected abstract TRule FromName(string? name);

    protected abstract string? ToName(TRule rule);
}
