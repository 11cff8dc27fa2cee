/*
 * Links the hardware dialog factory's template path to the method that builds it.
 */
namespace Pivra.Connection;

internal static class ConnectionBlueprints
{
    public static Blueprints List() => new()
    {
        Templates =
        {
            ["Modules/HardwareDialogFactory"] = HardwareDialogTemplates.BuildFactory,
        },
    };
}
