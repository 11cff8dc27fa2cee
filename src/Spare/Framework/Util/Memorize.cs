namespace Modules.Common.Util;

public static class Memorize
{
    /// <summary>Wraps a function so that it is called once for each argument; the results are kept for good.</summary>
    public static Func<TArgument, TResult> Memo<TArgument, TResult>(Func<TArgument, TResult> functionToCache)
        where TArgument : notnull
    {
        var cacheDictionary = new Dictionary<TArgument, TResult>();
        return argument =>
        {
            if (!cacheDictionary.TryGetValue(argument, out var result))
                cacheDictionary[argument] = result = functionToCache(argument);
            return result;
        };
    }
}
