/*
 * Tells SoundService which of its two switches mutes a source.
 */
namespace Kivo.Core.Sound;

public enum SoundType
{
    Sfx,
    Music,
}
