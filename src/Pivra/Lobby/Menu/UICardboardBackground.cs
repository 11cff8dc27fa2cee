namespace Halix;

/// <summary>The box behind the model menu.</summary>
public sealed class UICardboardBackground : UiComponent
{
    public enum ECardboardSetupMode
    {
        Compact = 0,
        Full = 1,
    }
}
