using Engine.Objects;
using Engine.Web;
using StandIns.Services;
using StandIns.Services.Server;

namespace StandIns.Tests.Services;

public sealed class ServiceServerTests : IDisposable
{
    private const string Configuration = Hosts.WebSite + "en-US/go/app-configuration/pivra/android?format=json";

    private readonly World world = TestWorld.Create();
    private readonly ServiceServer server;

    public ServiceServerTests() => server = new SimulatedServices(world, world.Folders.PersistentData, new Phone()).Server;

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("HEAD", Hosts.WebSite, null, 200)]
    [InlineData("HEAD", "http://www.pivra.example/", null, 0)]
    [InlineData("HEAD", "https://nobody.example/", null, 0)]
    [InlineData("GET", Hosts.Tracking + "other", null, 404)]
    [InlineData("GET", Hosts.Tracking + "data", null, 405)]
    [InlineData("POST", Hosts.Tracking + "data", "[]", 200)]
    [InlineData("POST", Hosts.Tracking + "data", "[{}]", 400)]
    [InlineData("POST", Hosts.Tracking + "data", "[", 400)]
    [InlineData("POST", Hosts.Tracking + "data", null, 415)]
    [InlineData("GET", Configuration, null, 400)]
    public void WhatARealServerWouldRefuseIsRefused(string verb, string address, string? json, int status)
    {
        var request = world.Web.Request(verb, address);
        request.Body = json is null ? null : System.Text.Encoding.UTF8.GetBytes(json);
        request.Headers["Content-Type"] = json is null ? null : "application/json";

        Assert.Equal(status, Answered(request).Status);
        Assert.DoesNotContain("StandInFor", request.Error ?? "");
    }

    [Fact]
    public void ADocumentIsNotModifiedUntilAnotherAppChangesItWithinTheSameSecond()
    {
        WebRequest Ask(string? since)
        {
            var request = world.Web.Get(Configuration);
            (request.Headers["Accept"], request.Headers["If-Modified-Since"]) = ("application/json", since);
            return Answered(request);
        }

        var known = Ask(null).AnswerHeaders["Last-Modified"];
        Assert.Equal(304, Ask(known).Status);

        new Switches(new SharedState(server.State.Folder)).KillSwitch = true;
        Assert.Contains("\"killswitch\":1", Ask(known).Text);
    }

    [Fact]
    public void AppsThatChangeTheStateAtOnceLoseNothing()
    {
        Parallel.For(0, 40, _ => new Switches(new SharedState(server.State.Folder)).ExpireTokens());

        Assert.Equal(40, server.Switches.TokenRound);
    }

    private WebRequest Answered(WebRequest request)
    {
        request.Send();
        world.Step();
        return request;
    }
}
