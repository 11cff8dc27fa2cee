using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Sets how fast the app runs while the coding component is there.</summary>
public sealed class InitializeApplication : IManager
{
    private const int FramesPerSecond = 60;

    private static readonly ILog Logger = LogManager.GetLogger<InitializeApplication>();

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle)
    {
        Logger.Debug("Initializing Application");
        App.World.TargetFrameRate = FramesPerSecond;
    }

    public void TearDown()
    {
    }
}
