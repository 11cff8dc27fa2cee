/*
 * Wraps a permission's report; its default value means not granted.
 */
namespace Modules.ConnectionCenter;

public readonly record struct HasPermission(bool Value);
