/*
 * Thrown by TopologicalSort when items depend on each other in a circle.
 */
namespace Modules.Common.Manager;

internal sealed class CycleDependencyException(string message) : Exception(message);
