/*
 * Stages of a destroyable thing; IsAlive is false only for Gone.
 */
namespace Engine.Objects;

internal enum LifeStage : byte
{
    Alive,
    Condemned,
    Gone,
}
