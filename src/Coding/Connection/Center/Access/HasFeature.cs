/*
 * Wraps a feature's on-or-off report; its default value means off.
 */
namespace Modules.ConnectionCenter;

public readonly record struct HasFeature(bool Value);
