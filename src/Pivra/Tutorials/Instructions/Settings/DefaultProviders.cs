/*
 * Serve Settings until the host sets providers of its own.
 */
using Kivo.Logger;

namespace BuildingInstructions;

/// <summary>
/// Not a phone until SetIsPhone says so.
/// </summary>
public sealed class DefaultDeviceFamilyProvider : IDeviceFamilyProvider
{
    private bool isPhone;

    public bool IsPhone() => isPhone;

    public void SetIsPhone(bool isPhone) => this.isPhone = isPhone;
}

public sealed class DefaultSettingsContentProvider : ISettingsContentProvider
{
    private static readonly ILog Logger = LogManager.GetLogger<DefaultSettingsContentProvider>();

    /// <summary>
    /// A new object with the default values at each call, so changes to an earlier one don't carry
    /// over.
    /// </summary>
    public SettingsContent Load() => new();

    /// <summary>
    /// Calls back before it returns.
    /// </summary>
    public void LoadAsync(Action<SettingsContent>? onLoaded) => onLoaded?.Invoke(Load());

    public void Save(SettingsContent content) => Logger.Warn(
        "DefaultSettingsContentProvider dosen't save the SettingsContent. It is only a stub and a specific project should implement thier own "
        + "ISettingsContentProvider which accomodates their content loading flow");
}

public sealed class DefaultZoomSensitivityProvider : IZoomSensitivityProvider
{
    /// <summary>
    /// A hundredth for each notch of the wheel.
    /// </summary>
    public float GetScale() => 0.01f;
}
