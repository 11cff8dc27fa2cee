using Engine.Web;
using Kivo.Core.Promises;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Social;

/// <summary>Base of the tests of one service's client. Ada is logged in.</summary>
public abstract class ClientTest : AccountTest
{
    private readonly string host;

    /// <param name="host">The service's address.</param>
    protected ClientTest(string host)
    {
        this.host = host;
        Start();
        Ada = LogIn();
    }

    protected Account Ada { get; }

    /// <summary>What the service was asked, a line for each request: its verb, its address behind the host, its body.</summary>
    protected IEnumerable<string> Asked => Calls(host).Select(call => $"{call.Verb} {call.Url[host.Length..]} {call.BodyText}".TrimEnd());

    /// <summary>What a call gives when the service answers it so.</summary>
    protected T Answered<T>(int status, string body, Func<Promise<T>> call)
    {
        Server.Faults.Add(host, Fault.Instead(_ => new WebAnswer(status, body)), times: 1);
        return Await(call());
    }

    protected void Break() => Server.Faults.Add(host, Fault.Status(500));

    protected void AssertLogged(string beginning) => Assert.Contains(Logged, line => line.StartsWith(beginning, StringComparison.Ordinal));
}
