namespace Kivo.Core.Network;

public sealed class OstrelSettings
{
    /// <summary>Where the browser may come back to, tried in this order.</summary>
    public IReadOnlyList<int> Ports { get; set; } = [50001, 50002, 50003];

    /// <summary>For how many seconds the app waits for the developer, before it starts without keys.</summary>
    public double TimeLimit { get; set; } = 300;

    /// <summary>Fetches the text at an address. It goes past the engine, so a test puts its own here.</summary>
    public Func<Uri, Task<string>> Exchange { get; set; } = async address =>
    {
        using var client = new HttpClient();
        return await client.GetStringAsync(address);
    };
}
