namespace Kivo.Core;

public static class Product
{
    /// <summary>How the services name the app, to its user and in files.</summary>
    public const string Name = "Pivra";
}
