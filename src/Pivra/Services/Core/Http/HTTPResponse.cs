namespace Kivo.Core.Network;

/// <param name="Data">The body: a text, a texture, or null.</param>
/// <param name="Headers">Found in any letter case.</param>
/// <param name="Status">0 when no answer came.</param>
public readonly record struct HTTPResponse(object? Data, IReadOnlyDictionary<string, string>? Headers, int Status, string? Error)
{
    /// <summary>The body when that is a text, else empty.</summary>
    public string Text => Data as string ?? "";

    public string? Header(string name) => Headers?.GetValueOrDefault(name);

    /// <summary>Without the body, which may hold secrets.</summary>
    public override string ToString() => $"{Status} {Error}".TrimEnd();
}
