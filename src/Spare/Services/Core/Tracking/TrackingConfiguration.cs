/*
 * Holds the logging switch of tracking, off until it is set.
 */
using Kivo.Core.Configuration;

namespace Kivo.Core.Tracking;

public sealed class TrackingConfiguration : FeatureConfiguration
{
    public bool EnableLogging { get; set; }
}
