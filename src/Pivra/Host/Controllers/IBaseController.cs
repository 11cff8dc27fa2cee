using Programming;

namespace Halix;

/// <summary>Through one of these the app steers the coding component without holding its facade.</summary>
public interface IBaseController
{
    void Initialize(IZIBInterface zibInterface);

    void TearDown();
}
