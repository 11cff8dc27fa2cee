/*
 * Passes the question whether a parameter exists to the animator.
 */
namespace Modules.Common.Util;

public static class AnimatorUtilities
{
    public static bool HasParameter(Animator animator, string parameter) => animator.HasParameter(parameter);
}
