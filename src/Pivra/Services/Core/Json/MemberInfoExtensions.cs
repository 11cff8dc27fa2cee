/*
 * Tells properties that have a setter, of whatever access, from other members.
 */
using System.Reflection;

namespace Kivo.Core;

public static class MemberInfoExtensions
{
    public static bool IsPropertyWithSetter(this MemberInfo member) => member is PropertyInfo { SetMethod: not null };
}
