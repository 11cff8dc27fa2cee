/*
 * What Settings asks of its host: the kind of device, the viewer's settings and the zoom
 * sensitivity.
 */
namespace BuildingInstructions;

public interface IDeviceFamilyProvider
{
    bool IsPhone();

    void SetIsPhone(bool isPhone);
}

public interface ISettingsContentProvider
{
    SettingsContent Load();

    /// <summary>
    /// The callback may come during the call or some frames later.
    /// </summary>
    void LoadAsync(Action<SettingsContent>? onLoaded);

    void Save(SettingsContent content);
}

public interface IZoomSensitivityProvider
{
    float GetScale();
}
