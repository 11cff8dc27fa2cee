namespace Halix;

public static class LibraryStructure
{
    /// <summary>A folder of a library, with all below it.</summary>
    public sealed class Folder
    {
        public string path = "";
        public Folder[] folders = [];
        public string[] fileNames = [];
    }
}
