using System.Text;

namespace Engine.Resources;

/// <summary>A packaged text. Its name is the file's, without extension.</summary>
public sealed record TextResource(string Name, string Text)
{
    /// <summary>Of a ".bytes" file, what it holds even if that is no text.</summary>
    public byte[] Bytes
    {
        get => field ?? Encoding.UTF8.GetBytes(Text);
        init;
    }
}
