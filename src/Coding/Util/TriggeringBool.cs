namespace Programming;

/// <summary>A flag that acts when it has really changed.</summary>
internal sealed class TriggeringBool(bool initialState, Action onChange)
{
    public bool Value
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            onChange();
        }
    } = initialState;
}
