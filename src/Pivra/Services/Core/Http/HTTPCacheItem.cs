using System.Globalization;
using System.Text.RegularExpressions;
using Pivra;

namespace Kivo.Core.Network;

/// <param name="TimeToLive">When it expires, on the game clock.</param>
public sealed partial record HTTPCacheItem(object ResponseBody, double TimeToLive)
{
    /// <summary>In seconds. No directive but "max-age" is looked at.</summary>
    public static int GetTimeToLiveFromCacheControl(string? cacheControl) =>
        int.TryParse(MaxAge().Match(cacheControl ?? "").Groups[1].Value, NumberStyles.None, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;

    /// <summary>A texture that one of its users has destroyed is of no use to the next.</summary>
    public bool IsValid() => App.World.Clock.Time <= TimeToLive && (ResponseBody is not Texture texture || texture.IsAlive());

    [GeneratedRegex(@"max-age=(\d*)")]
    private static partial Regex MaxAge();
}
