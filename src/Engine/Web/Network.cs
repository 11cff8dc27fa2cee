/*
 * Sends a call through one shared client and answers as soon as the headers are in, so that the
 * body still streams while it is read. Redirects come back as plain answers, because
 * WebAccess.Answer follows them itself.
 */
namespace Engine.Web;

/// <summary>Answers for all hosts that are really out there.</summary>
internal static class Network
{
    private static readonly HttpMessageInvoker Client = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false });

    public static async Task<WebAnswer> Fetch(WebCall call)
    {
        using var message = new HttpRequestMessage(new HttpMethod(call.Verb), call.Uri);
        if (call.Body != null)
            message.Content = new CountedContent(call.Body, call.Sent);
        foreach (var (name, value) in call.Headers)
        {
            // The message refuses headers that describe a body, such as "Content-Type". They go on
            // the content, an empty one if the call has none.
            if (!message.Headers.TryAddWithoutValidation(name, value))
                (message.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
        }

        var answer = await Client.SendAsync(message, call.Aborted);
        // Length and PackedBody look for "Content-Length" and "Content-Encoding", which come with
        // the content.
        var headers = answer.Headers.Concat(answer.Content.Headers);
        return new WebAnswer((int)answer.StatusCode, await answer.Content.ReadAsStreamAsync(call.Aborted))
        {
            Headers = new HeaderList(headers.Select(header => KeyValuePair.Create(header.Key, string.Join(", ", header.Value)))),
        };
    }
}
