using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>A login that the user confirms on another device (RFC 8628). Nothing is rejected: a failure resolves with null.</summary>
public interface IDeviceFlowService
{
    Promise<ExternalLoginURLInfo?> GetExternalLoginURL();

    /// <summary>Asks once. Null also while the user hasn't confirmed yet.</summary>
    Promise<ExternalLoginResult?> QueryExternalLoginStatus(ExternalLoginURLInfo deviceFlowData);

    /// <summary>Asks until the login is confirmed or has expired, and calls back once; not at all when the component has gone.</summary>
    void WaitForExternalLogin(Component cmpInstance, ExternalLoginURLInfo info, Action<LoginPollingResult, ExternalLoginResult?> OnCompletedCallback);
}
