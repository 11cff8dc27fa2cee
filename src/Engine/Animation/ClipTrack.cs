/*
 * Ties a curve to the component value that it writes.
 */
namespace Engine.Animation;

internal sealed record ClipTrack(string Path, string Value, Type Component, Curve Curve, Action<object, float> Write);
