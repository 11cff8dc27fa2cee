using Kivo.Core.Promises;

namespace Kivo.Accounts;

public static class SessionExtensions
{
    /// <summary>Asks for something of the present user's. It is rejected if they have gone by the time that it comes.</summary>
    public static async Promise<T> ForThisUser<T>(this ISession session, Func<Promise<T>> ask)
    {
        var login = session.LoginNumber;
        var answer = await ask();
        return session.LoginNumber == login ? answer : throw new KivoIDAuthenticationException("The user has logged out meanwhile.");
    }
}
