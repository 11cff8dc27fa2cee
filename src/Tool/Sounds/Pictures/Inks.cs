namespace Tool.Sounds.Pictures;

/// <summary>The pictures of sounds lie on white, like the names of variables, and each has a contrast of 3 or more to it.</summary>
internal static class Inks
{
    public const string Red = "#ce0135";
    public const string Orange = "#d06a00";
    public const string Gold = "#b38a00";
    public const string Green = "#287d20";
    public const string Teal = "#20908b";
    public const string Blue = "#1b7fd0";
    public const string Navy = "#2e48b6";
    public const string Purple = "#8b2eef";
    public const string Pink = "#c357cb";
    public const string Brown = "#7a4419";
    public const string Grey = "#505050";
}
