/*
 * Checks how ApplicationConfiguration reads its JSON text: what it demands, how it names a faulty
 * field and what it derives from the values. The tests of single fields go through With, which
 * changes one field of a small valid document and parses the result. Texts that are no
 * configuration go straight to the constructor, and the address test needs no configuration.
 */
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Newtonsoft.Json.Linq;

namespace Pivra.Tests.Services.Core;

public sealed class ApplicationConfigurationTests : AppTest
{
    /// <summary>
    /// Null takes the field away; other values are JSON put in its place. An empty name counts as
    /// missing, whereas With's own document has an empty minimum version and parses. Only the start
    /// of the message is compared, because some messages go on with the document.
    /// </summary>
    [Theory]
    [InlineData("@name", "''", "Failed to find required field 'configuration.@name' in application configuration JSON: {")]
    [InlineData("@contentlanguage", null, "Failed to find or parse required field 'configuration.@contentlanguage' in application configuration JSON {")]
    [InlineData("experience", "null", "Failed to find or parse required field 'configuration.experience'")]
    [InlineData("@version", null, "Failed to find or parse required field 'configuration.@version'")]
    [InlineData("@version", "'one'", "Error parsing version string: one")]
    [InlineData("@version", "1", "Unexpected token or value when parsing version. Token: Integer, Value: 1")]
    [InlineData("minimumversion", null, "Failed to find or parse required field 'configuration.minimumversion'")]
    [InlineData("minimumversion", "'100'", "Error parsing version string: 100")]
    [InlineData("killswitch", "'yes'", "Failed to parse value in Application Configuration: yes - cannot be converted to number.")]
    public void AFaultyMemberIsNamed(string key, string? value, string message) =>
        Assert.StartsWith(message, Assert.Throws<ConfigurationParsingException>(() => With(key, value)).Message);

    /// <summary>
    /// "[]" is valid JSON but no object, and "{} {" has text after its first object, so both are
    /// refused as invalid. "{}" gets further and fails at the missing field.
    /// </summary>
    [Theory]
    [InlineData("", "Received JSON string was null or empty")]
    [InlineData("[]", "Received invalid JSON to application configuration: []")]
    [InlineData("{} {", "Received invalid JSON to application configuration: {} {")]
    [InlineData("{}", "Failed to find required field 'configuration' in application configuration JSON: {}")]
    public void WhatIsNoConfigurationIsRefused(string text, string message) =>
        Assert.Equal(message, Assert.Throws<ConfigurationParsingException>(() => new ApplicationConfiguration(text)).Message);

    /// <summary>
    /// The number may come as text. A 2 or a missing field means off, not an error.
    /// </summary>
    [Theory]
    [InlineData("1", true)]
    [InlineData("'1'", true)]
    [InlineData("2", false)]
    [InlineData(null, false)]
    public void AFlagIsOnAtOne(string? value, bool isOn) => Assert.Equal(isOn, With("killswitch", value).KillSwitch);

    /// <summary>
    /// "WebQA" is found in any letter case and picks the id ending in "_qa". The document has no id
    /// for "webdev", so the plain one holds.
    /// </summary>
    [Theory]
    [InlineData("https://account.test/", "plain")]
    [InlineData("https://account.WebQA.test/", "qa")]
    [InlineData("https://account.webdev.test/", "plain")]
    public void TheEnvironmentChoosesTheClientIdWhereItHasOne(string discovery, string clientId) =>
        Assert.Equal(clientId, With("commonconfigurations", $"{{ kivoid3: {{ endpoints: {{ 'openid-configuration': '{discovery}' }} }} }}").Clientid);

    [Fact]
    public void TheLeastParsesAndEqualsOnlyItsLike()
    {
        var least = With("customvalues", null);

        Assert.Equal((new Version(1, 2, 0, 0), null, null, null, ""), (least.Version, least.MinimumVersion, least.CustomValues, least.KillSwitchTitle, least.NoTracking));
        Assert.Equal(least, With("customvalues", null));
        Assert.NotEqual(least, With("customvalues", "{}"));
    }

    /// <summary>
    /// An existing format is replaced, and the valueless "b" is dropped. Only the path with "/go/"
    /// gets "/android", which goes before the query.
    /// </summary>
    [Theory]
    [InlineData("https://a.test/x", "https://a.test/x?format=json")]
    [InlineData("https://a.test/x?a=1&format=xml&b", "https://a.test/x?a=1&format=json")]
    [InlineData("https://a.test/go/x?a=1", "https://a.test/go/x/android?a=1&format=json")]
    public void ThePlatformAndTheFormatJoinTheAddress(string given, string asked) =>
        Assert.Equal(asked, new Uri(ConfigurationAddress.ApplyPlatformToConfigurationString(given)).AddOrUpdateValueForQueryParameter("format", "json").AbsoluteUri);

    private static ApplicationConfiguration With(string key, string? value)
    {
        var fields = JObject.Parse("""
            { '@name': 'n', '@contentlanguage': 'en-US', '@version': '1.2', experience: 'E', minimumversion: '',
              customvalues: { kivoidclientid: 'plain', kivoidclientid_qa: 'qa' } }
            """);
        // The field goes first, so that a null value leaves it missing. Text values need their own
        // quotes, as they are parsed as JSON.
        fields.Remove(key);
        if (value is not null)
            fields[key] = JToken.Parse(value);
        return new ApplicationConfiguration(new JObject { ["configuration"] = fields }.ToString());
    }
}
