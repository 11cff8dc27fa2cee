/*
 * States how far tracking goes; TrackingService chooses Full or Off from the configuration.
 */
namespace Kivo.Core.Tracking;

public enum TrackingMode
{
    Full,
    Lite,
    Off,
}
