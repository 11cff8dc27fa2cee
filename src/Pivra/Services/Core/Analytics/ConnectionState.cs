using Halix;

namespace Pivra;

public sealed partial class Analytics
{
    /// <summary>The connection to a hub, as it was reported.</summary>
    public static class ConnectionState
    {
        public const string HasEverBeenConnectedKey = "Has ever been connected";
        public const string HasEverBeenConnectedInSessionKey = "Has been connected in session";
        public const string IsConnectedKey = "Is connected";

        private static readonly ClassWide<bool> InSession = new();
        private static readonly ClassWide<bool> Now = new();

        public static bool HasEverBeenConnected => Prefs.GetHasEverConnected();

        public static bool HasBeenConnectedInSession => InSession.Value;

        public static bool IsConnected => Now.Value;

        internal static void Update(bool isConnected)
        {
            Now.Value = isConnected;
            InSession.Value |= isConnected;
            if (isConnected)
                Prefs.SetHasEverConnected(true);
        }
    }
}
