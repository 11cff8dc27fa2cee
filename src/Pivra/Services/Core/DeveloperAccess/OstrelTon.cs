namespace Kivo.Core.Network;

/// <summary>The keys of an app without the developers' access: none.</summary>
public sealed class OstrelTon
{
    public static OstrelTon Instance => field ??= new();

    public IReadOnlyDictionary<string, string> OstrelKeys { get; } = new Dictionary<string, string>();
}
