using System.Globalization;
using Newtonsoft.Json;
using Pivra;

namespace Programming.Persistence;

/// <summary>What "metadata.json" tells of a project. Times are texts such as "2019-05-31T14:02:09", in UTC.</summary>
public sealed class PMetaData
{
    [JsonRequired]
    public string creationDate = null!;

    [JsonRequired]
    public string modificationDate = null!;

    [JsonRequired]
    public string name = null!;

    /// <summary>The file of the thumbnail, in the project's folder.</summary>
    public string? thumbnail;

    /// <summary>A <see cref="Programming.PaletteLevel"/>.</summary>
    public int paletteLevel;

    public PMetaData()
    {
    }

    public PMetaData(string creationDate, string modificationDate, string name, string? thumbnail, int paletteLevel)
    {
        this.creationDate = creationDate;
        this.modificationDate = modificationDate;
        this.name = name;
        this.thumbnail = thumbnail;
        this.paletteLevel = paletteLevel;
    }

    public string CreationDate => creationDate;

    public string ModificationDate => modificationDate;

    public string Name => name;

    public string? Thumbnail => thumbnail;

    /// <summary>The present time in the form that the records use.</summary>
    public static string Timestamp() => App.Now.ToUniversalTime().ToString("s", CultureInfo.InvariantCulture);

    public PMetaData WithNewCreationAndModificationTimestamps()
    {
        var now = Timestamp();
        return new PMetaData(now, now, name, thumbnail, paletteLevel);
    }
}
