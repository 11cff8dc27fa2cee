using Modules.ConnectionCenter;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using static Modules.ConnectionCenter.ConnectionCenterResources;

namespace Pivra.Connection;

internal static class ConnectionBlueprints
{
    public static Blueprints List() => new()
    {
        Templates =
        {
            ["Modules/HardwareDialogFactory"] = HardwareDialogTemplates.BuildFactory,
            [TemplateFolder + nameof(PermissionPrimingView)] = CenterTemplates.BuildPriming,
            [TemplateFolder + nameof(AutoConnectView)] = CenterTemplates.BuildAutoConnect,
            [TemplateFolder + nameof(DeviceOverviewView)] = DeviceOverviewTemplate.Build,
            [TemplateFolder + nameof(PreFirmwareUpgradeCheckView)] = CenterTemplates.BuildCheck,
            [TemplateFolder + nameof(FirmwareUpgradeView)] = CenterTemplates.BuildUpgrade,
        },
        Assets =
        {
            [HubIndicator] = CenterPictures.HubIndicator(),

            // We ship no firmware for real hubs.
            [FirmwareLibrary] = new DeviceFirmwareLibrary(),
        },
    };
}
