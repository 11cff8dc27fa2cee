/*
 * Matches a request's address against one pattern, step by step, and collects the values of its
 * placeholders. ServiceServer compares the verb itself, so it can tell a wrong verb from an
 * unknown path.
 */
using Engine.Web;

namespace StandIns.Services.Server;

internal sealed class Route(string verb, string pattern, Func<ServiceRequest, WebAnswer> handler)
{
    private readonly string[] steps = pattern.Split('/')[3..];

    public string Verb => verb;

    public string Host { get; } = pattern.Split('/')[2];

    public Func<ServiceRequest, WebAnswer> Handler => handler;

    /// <summary>What stands in the address for each "{name}", unescaped; null when the address is another.</summary>
    public Dictionary<string, string>? Match(Uri address)
    {
        var asked = address.AbsolutePath.Split('/')[1..];
        if (address.Authority != Host || asked.Length != steps.Length)
            return null;

        var values = new Dictionary<string, string>();
        foreach (var (step, value) in steps.Zip(asked))
        {
            // An empty value fails here and then differs from "{name}" below, so a placeholder
            // never matches nothing.
            if (step is ['{', .. var name, '}'] && value.Length > 0)
                values[name] = Uri.UnescapeDataString(value);
            else if (!step.Equals(value, StringComparison.OrdinalIgnoreCase))
                return null;
        }

        return values;
    }
}
