using System.Globalization;
using Newtonsoft.Json;

namespace Kivo.Sync;

/// <summary>Something that a service keeps, with its two dates.</summary>
public abstract class CloudRecord
{
    /// <summary>The year 9000, which leaves room to count on from any date that a server may name.</summary>
    private const double LastSecond = 221_845_392_000;

    /// <summary>Seconds since 1970, in UTC.</summary>
    public double CreatedAt { get; init; }

    /// <inheritdoc cref="CreatedAt"/>
    public double UpdatedAt { get; init; }

    /// <summary>In UTC, as "03/05/2019 10:11:12".</summary>
    [JsonIgnore]
    public string CreationDate => TextOf(CreatedAt);

    /// <inheritdoc cref="CreationDate"/>
    [JsonIgnore]
    public string ModificationDate => TextOf(UpdatedAt);

    private static string TextOf(double seconds) =>
        DateTime.UnixEpoch.AddSeconds(seconds > 0 ? Math.Min(seconds, LastSecond) : 0).ToString(CultureInfo.InvariantCulture);
}
