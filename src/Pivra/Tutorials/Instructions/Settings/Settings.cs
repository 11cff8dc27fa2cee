/*
 * Gives the viewer one static place to ask for its settings, and passes most questions on to three
 * exchangeable providers. The host sets its providers first and then calls Load, which hands
 * OnLoaded to the content provider; OnLoaded stores the result through Content, and that tells the
 * listeners. Until then Content holds the default values.
 */
using Pivra;

namespace BuildingInstructions;

/// <summary>The viewer's settings, each served by a provider that its host may replace.</summary>
public static class Settings
{
    private static readonly ClassWide<State> Current = new(() => new State());

    public static event Action? onContentChanged
    {
        add => Current.Value.ContentChanged += value;
        remove => Current.Value.ContentChanged -= value;
    }

    public static event Action? onScaleFactorChanged
    {
        add => Current.Value.ScaleFactorChanged += value;
        remove => Current.Value.ScaleFactorChanged -= value;
    }

    public static bool IsPhone
    {
        get => Current.Value.DeviceFamily.IsPhone();
        set
        {
            // A provider may refuse by throwing, as DeviceFamilyProvider does; then no event is
            // raised.
            Current.Value.DeviceFamily.SetIsPhone(value);
            Current.Value.ScaleFactorChanged?.Invoke();
        }
    }

    /// <summary>
    /// Worked out at each read, so it follows both the device and the content: by default 1.17 on a
    /// phone and 1 on a tablet.
    /// </summary>
    public static float ScaleFactor => IsPhone ? Content.PhoneScaleFactor : Content.TabletScaleFactor;

    public static SettingsContent Content
    {
        get => Current.Value.Content;
        set
        {
            Current.Value.Content = value;
            // Raised for each assignment, even of the same object. A change to a single value
            // within the content raises that object's onValueChanged instead.
            Current.Value.ContentChanged?.Invoke();
        }
    }

    public static ISettingsContentProvider SettingsContentProvider => Current.Value.ContentProvider;

    /// <summary>By what share a notch of the wheel zooms.</summary>
    public static float ZoomSensitivity => Current.Value.Zoom.GetScale();

    public static void Load() => SettingsContentProvider.LoadAsync(OnLoaded);

    public static void OnLoaded(SettingsContent content) => Content = content;

    /// <summary>
    /// Raises no event, so listeners that have already read a scale factor don't hear of a new
    /// provider.
    /// </summary>
    public static void SetDeviceFamilyProvider(IDeviceFamilyProvider provider) => Current.Value.DeviceFamily = provider;

    public static void SetSettingsContentProvider(ISettingsContentProvider provider) => Current.Value.ContentProvider = provider;

    public static void SetScaleProvider(IZoomSensitivityProvider provider) => Current.Value.Zoom = provider;

    private sealed class State
    {
        public IDeviceFamilyProvider DeviceFamily = new DefaultDeviceFamilyProvider();
        public ISettingsContentProvider ContentProvider = new DefaultSettingsContentProvider();
        public SettingsContent Content = new();
        public IZoomSensitivityProvider Zoom = new DefaultZoomSensitivityProvider();
        public Action? ContentChanged;
        public Action? ScaleFactorChanged;
    }
}
