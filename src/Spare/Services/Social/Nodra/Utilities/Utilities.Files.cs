using System.Text;
using System.Xml;
using Kivo.Core;
using Pivra;

namespace Kivo.Nodra;

public static partial class Utilities
{
    private static readonly Version FormatVersion = new(5, 0);

    /// <summary>Call it when the root element has been begun.</summary>
    /// <param name="version">Of the app that writes.</param>
    public static void WriteNodraMeta(XmlWriter xmlWriter, Version version)
    {
        WriteVersion(xmlWriter, FormatVersion);
        xmlWriter.WriteStartElement("Meta");
        xmlWriter.WriteStartElement("Application");
        xmlWriter.WriteAttributeString("name", Product.Name);
        WriteVersion(xmlWriter, version);
        xmlWriter.WriteEndElement();
        xmlWriter.WriteEndElement();
    }

    /// <summary>Writes into the stream, else into the text. Null without either.</summary>
    public static XmlWriter? CreateXmlWriter(MemoryStream? memoryStream, StringBuilder? sb)
    {
        var settings = new XmlWriterSettings { Indent = true, IndentChars = "\t", Encoding = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false), CloseOutput = true };
        try
        {
            return memoryStream is not null ? XmlWriter.Create(memoryStream, settings) : sb is not null ? XmlWriter.Create(sb, settings) : null;
        }
        catch (IOException)
        {
            return null;
        }
    }

    /// <summary>Into the folder "Resources" among the app's data.</summary>
    /// <exception cref="ArgumentException">The name leads out of that folder.</exception>
    public static void WriteXmlToFile(MemoryStream ms, string fileName)
    {
        var folder = Path.GetFullPath(Path.Combine(App.World.Folders.PersistentData, "Resources")) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(folder + fileName + ".xml");
        if (!path.StartsWith(folder, StringComparison.Ordinal))
            throw new ArgumentException($"The name \"{fileName}\" leads out of the folder \"Resources\".", nameof(fileName));

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        WriteMemoryStreamToFile(ms, path);
    }

    /// <param name="ms">It may be closed, as it is when its XML writer is.</param>
    public static void WriteMemoryStreamToFile(MemoryStream ms, string path) => SafeFile.Write(path, ms.ToArray());

    private static void WriteVersion(XmlWriter writer, Version version)
    {
        writer.WriteAttributeString("versionMajor", XmlConvert.ToString(version.Major));
        writer.WriteAttributeString("versionMinor", XmlConvert.ToString(version.Minor));
    }
}
