/*
 * Bits noting which hook lists already hold a component, so none adds it twice.
 */
namespace Engine.Objects;

[Flags]
internal enum HookFlags : byte
{
    None = 0,
    FirstUpdate = 1,
    Update = 2,
    LateUpdate = 4,
}
