namespace Halix;

/// <summary>How far a sound has come in its review. Playing ignores it.</summary>
public enum EAudioVerificationState
{
    Unverified = 0,
    Delivered = 1,
    Verified = 2,
}
