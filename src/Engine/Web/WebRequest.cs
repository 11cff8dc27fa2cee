using System.Security.Authentication;
using Engine.Routines;

namespace Engine.Web;

/// <summary>
/// A request to be sent once. It goes on off the main thread: a routine may yield it, and any code may sleep until
/// it is done.
/// </summary>
public sealed class WebRequest : IOperation, IDisposable
{
    private const int FirstBuffer = 64 * 1024;

    private readonly WebAccess web;
    private readonly CancellationTokenSource aborted = new();
    private Outcome? outcome;
    private float progress;
    private bool isSent;

    internal WebRequest(WebAccess web, string verb, string url)
    {
        this.web = web;
        Verb = verb;
        Url = url;
    }

    public string Verb { get; }

    public string Url { get; }

    public HeaderList Headers { get; } = [];

    public byte[]? Body { get; set; }

    public bool FollowsRedirects { get; set; } = true;

    /// <summary>A longer answer is broken off, with an error.</summary>
    public int MostBytes { get; set; } = int.MaxValue;

    public bool IsDone => Volatile.Read(ref outcome) != null;

    /// <summary>The share of the answer that has come, 1 when done. It stays 0 while nobody knows how long that is.</summary>
    public float Progress => IsDone ? 1 : progress;

    /// <summary>How much of the body has gone over the network. It stays 0 for hosts that stand in.</summary>
    public int BytesSent { get; private set; }

    /// <summary>How much of the answer has come, also while nobody knows how long it is.</summary>
    public int BytesReceived { get; private set; }

    /// <summary>The answer's status code; 0 without an answer.</summary>
    public int Status => outcome?.Answer?.Status ?? 0;

    /// <summary>Why there is no answer, or what an answer from 400 upwards says; else null.</summary>
    public string? Error => outcome?.Error;

    public HeaderList AnswerHeaders => outcome?.Answer?.Headers ?? [];

    public byte[] Bytes => outcome?.Bytes ?? [];

    /// <summary>The answer read as UTF-8, without its byte order mark.</summary>
    public string Text => new StreamReader(new MemoryStream(Bytes)).ReadToEnd();

    /// <summary>Takes a good answer off the main thread, before the request is done and in place of <see cref="Bytes"/>. What it throws is the request's error.</summary>
    internal Action<byte[]>? Digest { get; set; }

    public WebRequest Send()
    {
        if (isSent)
            throw new InvalidOperationException($"{this} was sent before. Make a new request.");

        isSent = true;
        if (IsDone)
            return this;

        var call = new WebCall(Verb, Url, new HeaderList(Headers), Body, aborted.Token) { Delayed = Delay, Sent = count => BytesSent += count };
        web.Work.Begin(this);
        Task.Run(() => Run(call, FollowsRedirects));
        return this;
    }

    /// <summary>Ends the request at once, with an error. Aborted before it was sent, it never goes out.</summary>
    public void Abort()
    {
        if (Finish(new Outcome(null, [], "The request was aborted")))
            aborted.CancelAsync();
    }

    public void Dispose() => Abort();

    public override string ToString() => $"{Verb} {Url}";

    /// <summary>Of a refused certificate only the inner error tells what is wrong with it.</summary>
    private static string ReasonOf(Exception error) => (error.InnerException as AuthenticationException ?? error).Message;

    private async Task Run(WebCall call, bool followRedirects)
    {
        WebAnswer? answer = null;
        try
        {
            answer = await web.Answer(call, followRedirects);
            await using var body = answer.Body;
            var bytes = await Read(body, answer.Length);
            if (answer.Error == null)
                Digest?.Invoke(bytes);
            Finish(new Outcome(answer, Digest is null ? bytes : [], answer.Error));
        }
        catch (Exception error)
        {
            Finish(new Outcome(answer, [], ReasonOf(error)));
        }
        finally
        {
            web.Work.End(this);
        }
    }

    private async Task<byte[]> Read(Stream body, long? length)
    {
        ThrowIfTooLong(length ?? 0);
        var buffer = new byte[body.CanSeek ? body.Length : FirstBuffer];
        var count = 0;
        while (length == null || count < length)
        {
            if (count == buffer.Length)
                Array.Resize(ref buffer, count * 2);
            var read = await body.ReadAsync(buffer.AsMemory(count), aborted.Token);
            if (read == 0)
                break;
            BytesReceived = count += read;
            ThrowIfTooLong(count);
            progress = length > 0 ? (float)count / length.Value : 0;
        }

        return count == buffer.Length ? buffer : buffer[..count];
    }

    private void ThrowIfTooLong(long length)
    {
        if (length > MostBytes)
            throw new IOException($"The answer is longer than {MostBytes} bytes");
    }

    private Task Delay(TimeSpan time) => web.Work.Delay(this, time, aborted.Token);

    private bool Finish(Outcome reached) => Interlocked.CompareExchange(ref outcome, reached, null) == null;

    private sealed record Outcome(WebAnswer? Answer, byte[] Bytes, string? Error);
}
