namespace Kivo.Core.Network;

public static class HttpMethodExtensions
{
    public static string ToEngineWebRequestVerb(this HTTPMethod method) =>
        Enum.GetName(method) ?? throw new NotImplementedException($"There is currently no implementation for: '{method}'");
}
