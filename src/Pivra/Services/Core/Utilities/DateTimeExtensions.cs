namespace Kivo.Core;

public static class DateTimeExtensions
{
    /// <summary>Whole seconds since 1970. The value's clock is taken as it stands, whatever its zone.</summary>
    public static long ToEpoch(this DateTime value) => (long)Math.Round((value - DateTime.UnixEpoch).TotalSeconds);
}
