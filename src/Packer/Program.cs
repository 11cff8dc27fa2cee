using System.Globalization;
using Packer;

if (args is not [var content, var output, var languageRemoteUrl, var version] || !int.TryParse(version, CultureInfo.InvariantCulture, out var languageVersion))
{
    Console.Error.WriteLine("Name the content folder, the folder for what is packed, the address of newer languages or \"\", and the number of these languages.");
    return 2;
}

try
{
    Packing.Run(content, output, languageRemoteUrl, languageVersion);
    return 0;
}
catch (ContentException fault)
{
    // The form in which the build knows a line for an error.
    Console.Error.WriteLine($"{fault.Place}: error PACK: {fault.Message}");
    return 1;
}
