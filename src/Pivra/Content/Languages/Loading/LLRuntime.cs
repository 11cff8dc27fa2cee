/*
 * Fills the list of languages from three sources, in which the version number decides. Load reads
 * the shipped list and merges the stored one into it; Download asks the server and, if its list is
 * newer, merges and stores it, so that the next Load finds it.
 */
using System.Collections;
using Pivra;

namespace Tovmark.Localization;

/// <summary>Reads the list that ships with the app, and over it the newest that a server has sent.</summary>
public sealed class LLRuntime : LanguagesLoader
{
    private const string Extension = ".txt";

    public override IEnumerator Load(Languages languages)
    {
        yield return Localization.Run(FileUtility.LoadFromStreamingAsync(languages, "", Extension));
        var stored = new Languages();
        yield return Localization.Run(FileUtility.LoadFromPersistentAsync(stored, "", Extension));
        // After an update of the app the shipped list may be the newer one: with 7 shipped and 5
        // stored, the stored list is left out.
        if (stored.Version >= languages.Version)
            languages.Merge(stored);
        IsLoaded = true;
    }

    public override bool IsAvailableRemotely(Languages languages) => languages.UseRemote;

    public override IEnumerator Download(Languages languages)
    {
        if (!languages.UseRemote)
            yield break;

        var remote = new Languages();
        yield return Localization.Run(EngineWebRequestUtility.LoadFileFrom(remote, ListUrl(languages.GetValidRemoteUrl())));
        // A list of the same version brings nothing new, so it is neither merged nor written to
        // disk.
        if (remote.Version > languages.Version)
        {
            languages.Merge(remote);
            Store(languages);
        }

        // Set even if the server had nothing newer, since the list at hand is then still good;
        // with remote use off the flag isn't touched.
        IsLoaded = true;
    }

    /// <summary>Its random end keeps caches on the way from answering.</summary>
    private static string ListUrl(string remoteUrl) =>
        $"{remoteUrl}{(remoteUrl.EndsWith('/') ? "" : "/")}{nameof(Languages)}{Extension}?r={string.Concat(Enumerable.Repeat(App.World.Random, 32).Select(DrawCharacter))}";

    /// <summary>
    /// The first draw picks the kind, a second the character: 0.1 leads to a digit, 0.5 to a
    /// capital, 0.9 to a small letter.
    /// </summary>
    private static char DrawCharacter(Random random) => (char)(random.NextDouble() switch
    {
        < 0.2 => '0' + random.Next(10),
        < 0.6 => 'A' + random.Next(26),
        _ => 'a' + random.Next(26),
    });

    /// <summary>A list that can't be stored still serves this run.</summary>
    private void Store(Languages languages)
    {
        try
        {
            FileUtility.Save(languages, "", Extension);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Error is set and logged in one step; Download goes on and still marks the list as
            // loaded.
            App.World.Log.Warning(Error = "The list of languages can't be stored: " + error.Message);
        }
    }
}
