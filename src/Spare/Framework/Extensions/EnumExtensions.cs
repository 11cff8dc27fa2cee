namespace Modules.Common.Extensions;

public static class EnumExtensions
{
    /// <summary>The member of that name, in any letter case.</summary>
    /// <exception cref="ArgumentException">There is none.</exception>
    public static T ParseToEnum<T>(this string inputString)
        where T : struct, Enum => Enum.Parse<T>(inputString, ignoreCase: true);
}
