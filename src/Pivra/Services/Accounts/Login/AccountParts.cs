using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Tracking;

namespace Kivo.Accounts;

/// <summary>What the account service works with, whichever way it shows its pages.</summary>
public sealed record AccountParts(
    INetworkManager Network,
    ISession Session,
    IProfileService Profile,
    ConfigurationManager Configuration,
    KivoIdSettings Settings,
    IAuthenticationProvider Provider,
    ITrackingService? Tracking,
    CoreConfiguration Core,
    ServicesConfiguration Services);
