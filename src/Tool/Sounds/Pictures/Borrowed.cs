using Tool.Art;

namespace Tool.Sounds.Pictures;

internal static class Borrowed
{
    /// <summary>A symbol that a child knows from elsewhere in the app.</summary>
    public static Figure Named(this (string Name, Figure Figure)[] symbols, string name) => symbols.First(symbol => symbol.Name == name).Figure;
}
