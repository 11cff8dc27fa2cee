namespace Programming;

/// <summary>The buttons that a host wants on the programming screen.</summary>
public interface IButtonLayout
{
    bool ShowHardwareConnectButton { get; }

    bool ShowStartButton { get; }

    bool ShowDeleteCompositeButton { get; }

    bool ShowCompositeIconSelectButton { get; }
}
