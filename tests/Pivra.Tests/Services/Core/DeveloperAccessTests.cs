/*
 * Checks that DeveloperAccess asks a web host it has a key for where a page redirects to, signed
 * and over a connection of its own, and leaves other requests as they are. Resolve sends one
 * request through it, and Connection plays the network by giving a prepared answer and recording
 * what is written.
 */
using System.Text;
using Kivo.Core.Network;

namespace Pivra.Tests.Services.Core;

public sealed class DeveloperAccessTests
{
    private readonly Dictionary<string, string> keys = new() { ["qa.test"] = "signed" };
    private readonly Connection connection = new("HTTP/1.1 302 Found\r\nLocation: https://other.test/doc\r\nLocation: /nowhere\r\n\r\n");

    [Fact]
    public void AWebHostsRedirectIsResolvedFirstWithItsSignature()
    {
        var resolved = Resolve("https://QA.test/en-US/page");

        Assert.Equal(
            "GET https://qa.test/en-US/page HTTP/1.1\r\nHost: qa.test\r\nUser-Agent: Engine/OSTREL\r\nX-KIVO-EdgeAuth: signed\r\nConnection: close\r\n\r\n",
            connection.Written);
        // The first of the two Location lines counts. The parameter goes along to the new host,
        // but the bearer token does not.
        Assert.Equal("https://other.test/doc?a=1", resolved.FullUri.AbsoluteUri);
        Assert.Empty(resolved.Headers!);
    }

    /// <summary>
    /// Neither a path under "/api/" nor a host that merely begins with a known name is asked first.
    /// </summary>
    [Theory]
    [InlineData("https://qa.test/api/page", true)]
    [InlineData("https://qa.test.evil.test/go/page", true)]
    [InlineData("https://qa.test/go/page", false)]
    public void OtherAddressesAndAppsWithoutKeysAskNothingFirst(string address, bool hasKeys)
    {
        if (!hasKeys)
            keys.Clear();

        Assert.Equal(address, Resolve(address).Uri.AbsoluteUri);
        Assert.Empty(connection.Written);
    }

    private HTTPRequestConfig Resolve(string address) => new DeveloperAccess(keys, ["qa.test"]) { Connect = _ => connection }
        .Resolve(new HTTPRequestConfig(HTTPMethod.GET, new Uri(address), headers: new() { ["Authorization"] = "Bearer token" }, @params: new() { ["a"] = "1" }));

    private sealed class Connection(string answer) : MemoryStream(Encoding.ASCII.GetBytes(answer))
    {
        public string Written { get; private set; } = "";

        /// <summary>
        /// Only records, as the base method would write over the answer that is still to be read.
        /// </summary>
        public override void Write(ReadOnlySpan<byte> buffer) => Written += Encoding.ASCII.GetString(buffer);
    }
}
