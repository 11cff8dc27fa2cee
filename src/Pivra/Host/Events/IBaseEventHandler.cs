using Programming;

namespace Halix;

/// <summary>Passes events of the coding component on to the app, which may listen before the component exists and after it.</summary>
public interface IBaseEventHandler
{
    void OnZIBInitialized(IZIBInterface zibInterface);

    void OnCodingComponentDisposed(IZIBInterface zibInterface);
}
