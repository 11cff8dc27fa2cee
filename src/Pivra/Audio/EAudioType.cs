namespace Halix;

public enum EAudioType : byte
{
    SFX = 0,
    Music = 1,
}
