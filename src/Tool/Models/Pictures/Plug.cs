namespace Tool.Models.Pictures;

/// <summary>An end of a cable.</summary>
internal enum Plug
{
    Hub,
    Device,
}
