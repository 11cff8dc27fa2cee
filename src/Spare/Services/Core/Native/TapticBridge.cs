namespace Kivo.Core.Native;

/// <summary>Feedback that is felt. Only the iOS plugin has it, and this build hasn't that.</summary>
public static class TapticBridge
{
    public enum NotificationFeedback
    {
        Success,
        Warning,
        Error,
    }

    public enum ImpactFeedback
    {
        Light,
        Medium,
        Heavy,
    }

    public static bool IsSupported() => false;

    public static void Notification(NotificationFeedback feedback)
    {
    }

    public static void Impact(ImpactFeedback feedback)
    {
    }

    public static void Selection()
    {
    }
}
