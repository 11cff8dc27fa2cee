using Packer;

if (args is not [var content, var output, var languageRemoteUrl])
{
    Console.Error.WriteLine("Name the content folder, the folder for what is packed, and the address of newer languages or \"\".");
    return 2;
}

try
{
    Packing.Run(content, output, languageRemoteUrl);
    return 0;
}
catch (ContentException fault)
{
    // The form in which the build knows a line for an error.
    Console.Error.WriteLine($"{fault.Place}: error PACK: {fault.Message}");
    return 1;
}
