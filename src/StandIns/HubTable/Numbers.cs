namespace StandIns.HubTable;

internal static class Numbers
{
    /// <summary>With a minus sign as it is printed.</summary>
    public static string Printed(this int number) => $"{number}".Replace('-', '−');
}
