namespace Programming;

/// <summary>Which of the screen's own buttons the host wants.</summary>
public interface IButtonLayout
{
    bool ShowHardwareConnectButton { get; }

    bool ShowStartButton { get; }

    bool ShowDeleteCompositeButton { get; }

    bool ShowCompositeIconSelectButton { get; }
}
