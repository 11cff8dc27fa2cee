/*
 * Builds the centre's views from templates. The base class loads a template by name, makes a copy
 * of it and hands out the view component found on the copy. The sealed factories add nothing but
 * the name, which is that of their view class.
 */
using Modules.Common.Mvp;
using Pivra;

namespace Modules.ConnectionCenter;

/// <summary>Makes copies of one of the centre's templates.</summary>
public abstract class TemplateViewFactory<TView>(string name) : IViewFactory<TView> where TView : class, IConnectionCenterView
{
    public TView Create()
    {
        var home = App.World.Instantiate(ConnectionCenterResources.Load<Template>(ConnectionCenterResources.TemplateFolder + name));

        // The centre outlives scenes, and holds its view until it is done with it.
        home.KeepAcrossScenes();
        return home.GetComponent<TView>()!;
    }
}

/// <summary>
/// The name comes from nameof, so renaming the view class also changes the template that is looked
/// for.
/// </summary>
internal sealed class PermissionPrimingViewFactory() : TemplateViewFactory<IPermissionPrimingView>(nameof(PermissionPrimingView));

public sealed class AutoConnectViewFactory() : TemplateViewFactory<IAutoConnectView>(nameof(AutoConnectView));

internal sealed class DeviceOverviewViewFactory() : TemplateViewFactory<IDeviceOverviewView>(nameof(DeviceOverviewView));

internal sealed class PreFirmwareUpgradeCheckViewFactory() : TemplateViewFactory<IPreFirmwareUpgradeCheckView>(nameof(PreFirmwareUpgradeCheckView));

internal sealed class FirmwareUpgradeViewFactory() : TemplateViewFactory<IFirmwareUpgradeView>(nameof(FirmwareUpgradeView));
