using Pivra;

namespace Kivo.Core;

public static class EnumExtensions
{
    /// <summary>Any member, each as likely as the others.</summary>
    public static T RandomEnum<T>()
        where T : struct, Enum
    {
        var members = Enum.GetValues<T>();
        lock (App.World.Random)
            return members[App.World.Random.Next(members.Length)];
    }
}
