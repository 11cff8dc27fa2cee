using Kivo.Core;
using Kivo.Core.Network;

namespace Kivo.Sync;

/// <summary>An answer that holds all it has to say under "data".</summary>
internal sealed record Envelope<T>(T? data)
    where T : class
{
    /// <exception cref="Newtonsoft.Json.JsonException">The answer is something else.</exception>
    public static T? Open(HTTPResponse answer) => CustomJSONPrivateSetterModel.Create<Envelope<T>>(answer.Text).data;
}
