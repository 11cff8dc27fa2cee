namespace Modules.Common.Manager;

public sealed class CycleDependencyException(string message) : Exception(message);
