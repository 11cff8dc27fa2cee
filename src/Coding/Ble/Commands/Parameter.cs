using System.Globalization;
using System.Text;

namespace Pivra.Ble.Commands;

/// <summary>
/// One field of a command. Nothing is quoted: ids, UUIDs and the filter hold no vertical bar, and free texts and bytes
/// go as Base64.
/// </summary>
internal abstract class Parameter
{
    public static Parameter ID(string? text) => new IDParameter(text);

    public static Parameter String(string text) => new StringParameter(text);

    public static Parameter Bytes(byte[] bytes) => new BytesParameter(bytes);

    public static Parameter Bool(bool flag) => new BoolParameter(flag);

    public static Parameter Int(int number) => new IntParameter(number);

    public abstract string Encode();

    private sealed class IDParameter(string? v) : Parameter
    {
        public override string Encode() => v ?? "";
    }

    private sealed class StringParameter(string v) : Parameter
    {
        public override string Encode() => Convert.ToBase64String(Encoding.UTF8.GetBytes(v));
    }

    private sealed class BytesParameter(byte[] v) : Parameter
    {
        public override string Encode() => Convert.ToBase64String(v);
    }

    private sealed class BoolParameter(bool v) : Parameter
    {
        public override string Encode() => v ? "T" : "F";
    }

    private sealed class IntParameter(int v) : Parameter
    {
        public override string Encode() => v.ToString(CultureInfo.InvariantCulture);
    }
}
