using Programming;

namespace Halix;

/// <summary>Calibration, and whether the open project is at rest.</summary>
public sealed class ExecutionEngineController : IBaseController
{
    public event Action<Unrest>? onUnrestChanged;

    public void Initialize(IZIBInterface zibInterface)
    {
    }

    public void TearDown()
    {
    }

    /// <summary>A closed project falls silent by itself.</summary>
    public void OnProjectLoaded(IProjectHandle? project) => project?.OnUnrestChanged += unrest => onUnrestChanged?.Invoke(unrest);

    /// <param name="onComplete">Told false at once while a program runs.</param>
    public void Calibrate(Action<bool>? onComplete) => ZIBHub.Facade.Calibrate(onComplete);

    /// <summary>Whether a hub is calibrated as soon as it is ready.</summary>
    public void ToggleAutoCalibration(bool isOn) => ZIBHub.Facade.CalibrateOnConnect = isOn;
}
