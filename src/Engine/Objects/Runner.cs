/*
 * A component that adds no members or hooks to its base.
 */
namespace Engine.Objects;

internal sealed class Runner : Component;
