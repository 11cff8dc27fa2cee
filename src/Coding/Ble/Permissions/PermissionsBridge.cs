namespace Pivra.Ble.Permissions;

/// <summary>Passes requests to the platform's plugin and turns its answers into events.</summary>
public class PermissionsBridge : INativeReporter, INativeRequester
{
    private readonly INativeRequester nativeRequester;

    public PermissionsBridge(INativeRequester nativeRequester, INativeCallbackReceiver nativeCallbackReceiver)
    {
        this.nativeRequester = nativeRequester;
        nativeCallbackReceiver.TryAddCallbackMethod("OnPermissionChanged", TranslateAndTriggerPermissionChanged);
        nativeCallbackReceiver.TryAddCallbackMethod("OnFeatureChanged", TranslateAndTriggerFeatureChanged);
    }

    public virtual event Action<PermissionType, bool>? OnPermissionChanged;

    public virtual event Action<FeatureType, bool>? OnFeatureChanged;

    public virtual void RequestPermissionStatus(PermissionType permission) => nativeRequester.RequestPermissionStatus(permission);

    public virtual void RequestPermission(PermissionType permission) => nativeRequester.RequestPermission(permission);

    public virtual void RequestFeatureStatus(FeatureType feature) => nativeRequester.RequestFeatureStatus(feature);

    public virtual void RequestFeature(FeatureType feature) => nativeRequester.RequestFeature(feature);

    private void TranslateAndTriggerPermissionChanged(string data)
    {
        var (permission, isGranted) = Translate<PermissionType>(data, (message, cause) => new PermissionChangedException(message, cause));
        OnPermissionChanged?.Invoke(permission, isGranted);
    }

    private void TranslateAndTriggerFeatureChanged(string data)
    {
        var (feature, isEnabled) = Translate<FeatureType>(data, (message, cause) => new FeatureChangedException(message, cause));
        OnFeatureChanged?.Invoke(feature, isEnabled);
    }

    private static (T Subject, bool IsOn) Translate<T>(string data, Func<string, Exception, Exception> makeError)
        where T : struct, Enum
    {
        try
        {
            var parts = data.Split(NativeCallbackReceiver.Separator, StringSplitOptions.RemoveEmptyEntries);
            return (Enum.Parse<T>(parts[0]), bool.Parse(parts[1]));
        }
        catch (Exception cause)
        {
            throw makeError("Native input not in a valid format.", cause);
        }
    }

    public class PermissionChangedException : Exception
    {
        public PermissionChangedException()
        {
        }

        public PermissionChangedException(string message)
            : base(message)
        {
        }

        public PermissionChangedException(string message, Exception cause)
            : base(message, cause)
        {
        }
    }

    public class FeatureChangedException : Exception
    {
        public FeatureChangedException()
        {
        }

        public FeatureChangedException(string message)
            : base(message)
        {
        }

        public FeatureChangedException(string message, Exception cause)
            : base(message, cause)
        {
        }
    }
}
