/*
 * Checks which culture is read from the locale variables: LC_ALL goes before LC_MESSAGES, and null
 * or empty passes on to the next.
 */
using Engine.Platform;

namespace Engine.Tests.Platform;

public sealed class MachineLanguageTests
{
    [Theory]
    [InlineData("", "", "de_DE.UTF-8", "de-DE")]
    [InlineData(null, null, "ca_ES.UTF-8@valencia", "ca-ES")]
    [InlineData("C.UTF-8", "fr_FR", "de_DE", "en-US")]
    [InlineData(null, "no language", "de_DE", "en-US")]
    public void The_first_variable_that_says_anything_names_it(string? all, string? messages, string? lang, string language) =>
        Assert.Equal(language, MachineLanguage.Read(name => name switch { "LC_ALL" => all, "LC_MESSAGES" => messages, _ => lang }).Name);
}
