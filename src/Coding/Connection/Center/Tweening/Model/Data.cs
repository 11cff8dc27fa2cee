/*
 * Both ends of a tween, replaced together at each start.
 */
namespace Modules.ConnectionCenter.Tweening.Model;

internal sealed record Data<T>(T From, T To);
