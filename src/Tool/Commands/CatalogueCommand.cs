/*
 * Prints the lines of the catalogue listing, then lets a review look through the packed content
 * for faults. The list of faults decides both the closing text and the exit code.
 */
using Tool.Catalogue;

namespace Tool.Commands;

internal sealed class CatalogueCommand : IToolCommand
{
    public string Name => "catalogue";

    public string Arguments => "";

    public string Summary => "lists models, themes and activities, and tells what is wrong with the content";

    public int Run(string[] args)
    {
        if (args.Length > 0)
            throw new ArgumentException("It takes no arguments: it reads what the build has packed.");

        using var content = new PackedContent();
        foreach (var line in CatalogueListing.Lines())
            Console.WriteLine(line);

        // The listing is already printed by now, so faults come below it. An empty list gives exit
        // code 0, one or more give 1.
        var faults = new CatalogueReview(content).FindFaults();
        Console.WriteLine(faults.Count == 0 ? "Nothing is wrong." : "What is wrong:");
        faults.ForEach(fault => Console.WriteLine("  " + fault));
        return faults.Count == 0 ? 0 : 1;
    }
}
