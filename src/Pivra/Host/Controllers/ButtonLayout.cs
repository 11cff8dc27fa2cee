using Programming;

namespace Halix;

/// <summary>The app brings its own buttons, so it wants none of the component's.</summary>
public sealed class ButtonLayout : IButtonLayout
{
    public bool ShowHardwareConnectButton => false;

    public bool ShowStartButton => false;

    public bool ShowDeleteCompositeButton => false;

    public bool ShowCompositeIconSelectButton => false;
}
