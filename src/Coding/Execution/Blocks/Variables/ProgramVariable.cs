namespace Programming.AtomicBlocks;

/// <summary>Programs number their variables; scopes know them by name.</summary>
internal static class ProgramVariable
{
    public const string Prefix = "v";

    public static string Name(IParameter number, IValueReadAccess scope) => Prefix + number.IntValue(scope);
}
