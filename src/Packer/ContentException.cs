namespace Packer;

/// <param name="place">The file, with the number of the line in brackets where one is to blame.</param>
public sealed class ContentException(string place, string message) : Exception(message)
{
    public string Place => place;
}
