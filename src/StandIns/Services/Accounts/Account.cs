namespace StandIns.Services.Accounts;

/// <param name="Id">A GUID. The avatar follows from it.</param>
/// <param name="IsVerified">Whether its e-mail address counts as confirmed.</param>
/// <param name="HasConsent">Whether a parent has agreed.</param>
public sealed record Account(string Id, string Name, bool IsVerified, bool IsAdult = false, bool HasConsent = false);
