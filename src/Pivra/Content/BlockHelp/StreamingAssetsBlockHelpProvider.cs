/*
 * Reads a culture's block help from a JSON file among the streaming assets, and tries the fallback
 * language once if that fails.
 */
using System.Globalization;
using Kivo.Logger;
using Pivra.Localization;

namespace Halix;

public sealed class StreamingAssetsBlockHelpProvider : IBlockHelpProvider
{
    private static readonly ILog Logger = LogManager.GetLogger<StreamingAssetsBlockHelpProvider>();

    /// <summary>
    /// The culture en-GB, for instance, gives BlockHelp/en-GB.json.
    /// </summary>
    public static string GetRelativePath(CultureInfo culture) => $"BlockHelp/{culture.Name}.json";

    /// <summary>A culture whose file is missing or broken gets the English help.</summary>
    public HelpObject GetBlockHelp(CultureInfo culture)
    {
        Logger.Verbose("GetBlockHelp with culture: " + culture.Name);
        HelpObject help;
        try
        {
            help = LoadHelpObject(culture);
        }
        catch (Exception)
        {
            // This second load is outside the try, so if the fallback's file fails too, the
            // exception reaches the caller.
            help = LoadHelpObject(CultureInfo.GetCultureInfo(LocalizationUtilities.GetFallbackLanguage()));
        }

        Logger.Info("GetBlockHelp returning: " + help.AllBlocks.language);
        return help;
    }

    public HelpObject LoadHelpObject(CultureInfo culture)
    {
        var uri = StreamingAssets.GetUri(GetRelativePath(culture));
        Logger.Verbose("LoadHelpObject at path: " + uri.AbsolutePath);
        // Content that deserialises to null throws, so that GetBlockHelp falls back for it as for
        // a missing file.
        return StreamingAssets.DeserializeJson<HelpObject>(uri) ?? throw new FormatException($"{uri} is empty.");
    }
}
