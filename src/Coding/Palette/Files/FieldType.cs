namespace Programming.Palette;

/// <summary>What a filter looks at.</summary>
public enum FieldType
{
    TypeName = 0,
    Category = 1,
    BlockShape = 2,
    Tag = 3,
}
