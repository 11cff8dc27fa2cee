namespace Programming;

public enum ButtonState
{
    Normal = 0,

    /// <summary>What it has started is going on.</summary>
    Active = 1,

    InActive = 2,
}
