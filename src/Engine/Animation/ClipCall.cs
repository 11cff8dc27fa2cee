/*
 * Pairs a time with an operation on a component found by path.
 */
namespace Engine.Animation;

internal sealed record ClipCall(string Path, Type Component, float Time, Action<object> Operation);
