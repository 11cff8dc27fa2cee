namespace Kivo.Accounts;

public sealed class EditorLoginSettings
{
    /// <summary>Where the browser may come back to, tried in this order. The account service must know them all.</summary>
    public IReadOnlyList<int> supportedPorts { get; set; } = [51780, 51781, 51782];
}
