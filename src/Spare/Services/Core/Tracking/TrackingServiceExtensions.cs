/*
 * Adds methods to ITrackingService whose bodies use neither the service nor the arguments, so
 * calls compile and have no effect, even on null.
 */
namespace Kivo.Core.Tracking;

/// <summary>Calls of an earlier tracking service. They are still accepted, and record nothing.</summary>
public static class TrackingServiceExtensions
{
    extension(ITrackingService service)
    {
        public void TrackAction(string actionName, Dictionary<string, string> parameters)
        {
        }

        public void TrackNavigation(string statename, Dictionary<string, string> parameters)
        {
        }

        public void TrackCustom(Dictionary<string, string> parameters)
        {
        }

        public void TrackCustom(string name, Dictionary<string, string> parameters, Dictionary<int, int> events)
        {
        }

        // The input isn't read, so the result is the same for every name.
        public string EnforceNamingConvention(string inputvalue) => "";
    }
}
