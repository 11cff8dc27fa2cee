/*
 * Decides whether entering Scan starts a search by itself or opens the overview.
 */
namespace Modules.ConnectionCenter;

public interface IAutoConnectRule
{
    bool ShouldAutoConnect();
}
