using System.Globalization;
using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>
/// The version of a firmware or a piece of hardware. Versions are compared by their numbers, but equal only when
/// their texts are.
/// </summary>
public sealed class KivoRevision : IComparable<KivoRevision>, IEquatable<KivoRevision>
{
    private static readonly ILog Logger = LogManager.GetLogger<KivoRevision>();

    public KivoRevision(int majorVersion, int minorVersion, int bugFixVersion, int buildNumber)
    {
        MajorVersion = majorVersion;
        MinorVersion = minorVersion;
        BugFixVersion = bugFixVersion;
        BuildNumber = buildNumber;
        RevisionString = FormattableString.Invariant(
            $"{majorVersion}.{minorVersion}.{bugFixVersion:D2}.{buildNumber:D4}");
    }

    /// <summary>Four numbers between dots; nothing at all gives an empty revision.</summary>
    public KivoRevision(string? revisionString)
    {
        IsEmptyRevision = string.IsNullOrEmpty(revisionString);
        RevisionString = IsEmptyRevision ? "0.0.0.0" : revisionString!;

        var parts = RevisionString.Split('.');
        if (parts.Length != 4)
            throw new FormatException($"RevisionString '{RevisionString}' does not have valid format");

        try
        {
            MajorVersion = Number(parts[0]);
            MinorVersion = Number(parts[1]);
            BugFixVersion = Number(parts[2]);
            BuildNumber = Number(parts[3]);
        }
        catch (FormatException)
        {
            Logger.Error($"RevisionString '{RevisionString}' could not be parsed");
        }
    }

    public static KivoRevision Empty { get; } = new(null);

    public string RevisionString { get; }

    public int MajorVersion { get; }

    public int MinorVersion { get; }

    public int BugFixVersion { get; }

    public int BuildNumber { get; }

    public bool IsEmptyRevision { get; }

    public static bool operator >=(KivoRevision? a, KivoRevision? b) =>
        b is null || a!.Compare(KivoRevisionLevel.BuildNumber, b) >= 0;

    public static bool operator <=(KivoRevision? a, KivoRevision? b) =>
        b is null ? a is null : a!.Compare(KivoRevisionLevel.BuildNumber, b) <= 0;

    public static bool IsNullOrEmpty(KivoRevision? revision) => revision is null or { IsEmptyRevision: true };

    /// <summary>
    /// Reads the four bytes that hubs send: the build number, low byte first, and the bug-fix number in binary-coded
    /// decimal, then the major and the minor version in half a byte each. What is missing at the end counts as 0.
    /// </summary>
    public static KivoRevision parse(ReadOnlySpan<byte> bytes) => new(
        bytes.Length >= 4 ? bytes[3] >> 4 : 0,
        bytes.Length >= 4 ? bytes[3] & 0x0F : 0,
        bytes.Length >= 3 ? BCDDecode(bytes[2]) : 0,
        bytes.Length >= 2 ? BCDDecode(bytes[0] | bytes[1] << 8) : 0);

    public byte[] unparse()
    {
        var build = BCDEncode(BuildNumber);
        return
        [
            (byte)build,
            (byte)(build >> 8),
            (byte)BCDEncode(BugFixVersion),
            (byte)(BCDEncode(MinorVersion) | BCDEncode(MajorVersion) << 4),
        ];
    }

    /// <summary>The number whose decimal digits are the hexadecimal ones of <paramref name="value"/>.</summary>
    public static int BCDDecode(int value) => Reread(value, "X", NumberStyles.None);

    /// <summary>The number whose hexadecimal digits are the decimal ones of <paramref name="value"/>.</summary>
    public static int BCDEncode(int value) => Reread(value, "D", NumberStyles.AllowHexSpecifier);

    /// <summary>-1, 0 or 1, looking no deeper than <paramref name="level"/>. Any revision comes after none.</summary>
    public int Compare(KivoRevisionLevel level, KivoRevision? other)
    {
        if (other is null)
            return 1;

        var order = MajorVersion.CompareTo(other.MajorVersion);
        if (order == 0 && level >= KivoRevisionLevel.Minor)
            order = MinorVersion.CompareTo(other.MinorVersion);
        if (order == 0 && level >= KivoRevisionLevel.BugFix)
            order = BugFixVersion.CompareTo(other.BugFixVersion);
        if (order == 0 && level >= KivoRevisionLevel.BuildNumber)
            order = BuildNumber.CompareTo(other.BuildNumber);
        return order;
    }

    /// <summary>Leaves the build number out.</summary>
    public int CompareTo(KivoRevision? other) => Compare(KivoRevisionLevel.BugFix, other);

    public bool Equals(KivoRevision? other) => other is not null && RevisionString == other.RevisionString;

    public override bool Equals(object? obj) => Equals(obj as KivoRevision);

    public override int GetHashCode() => RevisionString.GetHashCode();

    public override string ToString() => RevisionString;

    private static int Number(string part) => int.Parse(part, NumberStyles.Integer, CultureInfo.InvariantCulture);

    private static int Reread(int value, string format, NumberStyles style)
    {
        Span<char> digits = stackalloc char[11];
        value.TryFormat(digits, out var count, format, CultureInfo.InvariantCulture);
        return int.Parse(digits[..count], style, CultureInfo.InvariantCulture);
    }
}
