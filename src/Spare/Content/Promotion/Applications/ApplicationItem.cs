using Kivo.Logger;

namespace Tovmark.Kivo.CoreSDK;

/// <summary>The record of a promoted app.</summary>
public sealed class ApplicationItem
{
    public bool found;
    public ApplicationSource? _source;

    private const string NoTrailer = "Could not Get Trailer Id: ";

    private static readonly ILog Logger = LogManager.GetLogger<ApplicationItem>();

    /// <param name="platform">Such as "androidtablet" for the one called "Android Tablet".</param>
    public ApplicationPlatform? GetPlatform(string platform)
    {
        var platforms = _source?.platforms ?? [];
        if (platforms.Length == 0)
            Logger.Info("_source.platforms.Length is 0");

        var match = Array.Find(platforms, known => platform.Equals(known?.name?.Replace(" ", ""), StringComparison.OrdinalIgnoreCase));
        if (match is null)
            Logger.Warn($"Could not get platform '{platform}'");
        return match;
    }

    /// <summary>Of the platform's first trailer, else of the app's; empty without either.</summary>
    public string GetTrailerId(string platform)
    {
        Logger.Debug("Getting ApplicationPlatform for " + platform);
        var match = GetPlatform(platform);
        if (match?.trailers is [{ } own, ..])
            return own.invariantId ?? "";

        Logger.Warn(NoTrailer + (match is null ? "ApplicationPlatform is null" : match.trailers is null ? "Trailers is null" : "No app trailers") + " for " + this);
        if (_source?.trailers is [{ } common, ..])
            return common.invariantId ?? "";

        Logger.Warn(NoTrailer + (_source is null ? "_source" : "_source.trailers") + " is null for " + this);
        return "";
    }

    public override string ToString() => $"{_source?.name} ({_source?.id}, {(found ? "found" : "not found")})";
}
