using System.Globalization;
using System.Text;

namespace Engine.Drawing.Texts;

/// <summary>
/// Reads the tags of a text: b, i, size=24 or size=150%, color=#rrggbb, link=name, br. Each but br lasts until its end
/// tag or the text's end. What looks like a tag but is none stays in the text.
/// </summary>
internal sealed class RichText
{
    private readonly StringBuilder text = new();
    private readonly List<TextSpan> spans = [];
    private readonly List<(string Name, string Value)> open = [];
    private readonly TextStyle style;

    private RichText(TextStyle style) => this.style = style;

    public static (string Text, IReadOnlyList<TextSpan> Spans) Read(string source, TextStyle style)
    {
        var reader = new RichText(style);
        reader.StartSpan();
        reader.ReadAll(source);
        return (reader.text.ToString(), reader.spans);
    }

    private void ReadAll(string source)
    {
        var position = 0;
        while (position < source.Length)
        {
            var tagStart = style.RichText ? source.IndexOf('<', position) : -1;
            var tagEnd = tagStart < 0 ? -1 : source.IndexOf('>', tagStart);
            if (tagEnd < 0)
                break;

            text.Append(source, position, tagStart - position);
            if (ReadTag(source[(tagStart + 1)..tagEnd]))
            {
                position = tagEnd + 1;
                continue;
            }

            text.Append('<');
            position = tagStart + 1;
        }

        text.Append(source, position, source.Length - position);
    }

    private bool ReadTag(string tag)
    {
        var (name, value) = tag.Split('=', 2) is [var left, var right] ? (left, right.Trim('"')) : (tag, "");
        name = name.ToLowerInvariant();
        if (name is "br" or "br/" or "br /")
        {
            text.Append('\n');
            return true;
        }

        if (name.StartsWith('/'))
            return Close(name[1..]);
        if (!IsKnown(name, value))
            return false;

        open.Add((name, value));
        StartSpan();
        return true;
    }

    private bool Close(string name)
    {
        if (name is not ("b" or "i" or "size" or "color" or "link"))
            return false;

        var opened = open.FindLastIndex(tag => tag.Name == name);
        if (opened < 0)
            return true;

        open.RemoveAt(opened);
        StartSpan();
        return true;
    }

    private bool IsKnown(string name, string value) => name switch
    {
        "b" or "i" => value == "",
        "link" => value != "",
        "size" => TryReadScale(value, out _),
        "color" => Color.TryFromHex(value, out _),
        _ => false,
    };

    private void StartSpan()
    {
        var span = new SpanStyle(style.Bold, style.Italic, 1, null, null);
        foreach (var (name, value) in open)
            span = name switch
            {
                "b" => span with { Bold = true },
                "i" => span with { Italic = true },
                "link" => span with { Link = value },
                "size" when TryReadScale(value, out var scale) => span with { Scale = scale },
                "color" when Color.TryFromHex(value, out var color) => span with { Color = color },
                _ => span,
            };

        if (spans.Count > 0 && spans[^1].Start == text.Length)
            spans.RemoveAt(spans.Count - 1);
        spans.Add(new TextSpan(text.Length, span));
    }

    private bool TryReadScale(string value, out float scale)
    {
        var isShare = value.EndsWith('%');
        var isNumber = float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number);
        scale = isShare ? number / 100 : number / style.Size;
        return isNumber && scale > 0;
    }
}
