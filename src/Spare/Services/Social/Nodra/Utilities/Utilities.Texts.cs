using System.Globalization;
using System.Numerics;

namespace Kivo.Nodra;

/// <summary>Helpers for model files and for the scenes that show them. Here: numbers and lists, as the files write them.</summary>
public static partial class Utilities
{
    public static float[] StringToFloatArray(string str) => Array.ConvertAll(str.Split(','), ReadFloat);

    public static int[] StringToIntArray(string str) => Array.ConvertAll(str.Split(','), ReadInteger);

    /// <summary>Up to ten decimals. What rounds to zero has no sign.</summary>
    public static string TruncateDecimalFloat(float f) => TruncateDecimalString(Written(f, "F10")) is var text and not "-0" ? text : "0";

    /// <param name="s">A number with a decimal point.</param>
    public static string TruncateDecimalString(string s) => s.TrimEnd('0') switch
    {
        "" => s,
        [.. var whole, '.'] => whole,
        var shortened => shortened,
    };

    public static string Vector3ToString(Vector3 v, bool truncate) => Joined([v.X, v.Y, v.Z], truncate ? TruncateDecimalFloat : WithFiveDecimals);

    public static string FloatArrayToString(float[] array) => Joined(array, value => Written(value, "G7"));

    public static string WriteVector2(Vector2 v) => Joined([v.X, v.Y], WithFiveDecimals);

    public static Vector2 ReadVector2(string s) => new(Array.ConvertAll(s.Split(',')[..2], ReadFloat));

    public static Vector3 ReadVector3(string s) => new(Array.ConvertAll(s.Split(',')[..3], ReadFloat));

    public static Vector3 FloatArrayToVector3(float[] a) => a.Length == 3 ? new Vector3(a) : Vector3.Zero;

    /// <summary>It acts on row vectors: the files hold its transpose.</summary>
    public static Matrix4x4 RotationQuarternion(Quaternion q) => Matrix4x4.CreateFromQuaternion(q);

    public static bool CompareVersions(Version? v1, Version? v2) => v1 == v2;

    public static bool ConvertStringToBool(string? s) => string.Equals(s, "true", StringComparison.OrdinalIgnoreCase);

    public static string SubstringNoQuotes(string s) => s[1..^1];

    public static T ParseEnum<T>(string value)
        where T : struct, Enum => Enum.Parse<T>(value, ignoreCase: true);

    /// <summary>The default value unless the text is a member's name, letter for letter.</summary>
    public static T TryParseEnum<T>(string valueToParse)
        where T : struct, Enum => Enum.GetNames<T>().Contains(valueToParse) ? Enum.Parse<T>(valueToParse) : default;

    internal static int ReadInteger(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    internal static float ReadFloat(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) is var value && float.IsFinite(value)
        ? value
        : throw new FormatException($"\"{text}\" is no finite number.");

    private static string Written(float value, string format) => value.ToString(format, CultureInfo.InvariantCulture);

    private static string WithFiveDecimals(float value) => Written(value, "F5");

    private static string Joined(float[] values, Func<float, string> write) => string.Join(',', values.Select(write));
}
