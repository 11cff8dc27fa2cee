/*
 * Turns the words of a palette entry into the JSON that lists an activity's blocks. Construction
 * resolves the words once into blocks with an unlock flag and an amount, so an unknown type fails
 * there and not when the JSON is built. Blocks then divides that list by the leading slash of the
 * type name, and UnlockColors takes its colours from the entries that unlock.
 */
using Halix;
using Newtonsoft.Json.Linq;
using Programming;

namespace Tool.Course;

/// <summary>The blocks of an activity's palette. "+" before one unlocks it for free play, "*2" behind it allows only two.</summary>
internal sealed class PaletteText(Card.Entry palette)
{
    /// <summary>The tab of library blocks.</summary>
    private const string LibraryCategory = "CompositeBlock";

    /// <summary>A tile shows three blocks being unlocked, or none.</summary>
    private const int ShownUnlocks = 3;

    /// <summary>
    /// "+Start*2" becomes the block Start, unlocked, with amount 2. Without a "*" the amount is 0,
    /// which Record takes as no limit.
    /// </summary>
    private readonly (IBlockDefinition Block, bool Unlocks, int Amount)[] listed = Array.ConvertAll(palette.Words, word =>
    {
        var block = BlockDefinitionManager.Instance.GetBlockDefinition(TypeOf(word)) ?? throw palette.Head.Fault($"There is no block {TypeOf(word)}.");
        return (block, word[0] == '+', word.Split('*') is [_, var amount] ? (int)palette.Head.Number(amount) : 0);
    });

    public JObject Blocks => new() { ["_compositeBlocks"] = List(ofLibrary: true), ["_atomicBlocks"] = List(ofLibrary: false) };

    public JArray UnlockColors
    {
        get
        {
            // Two colours A and B give A, B, A. Without unlocks the range is empty, so the
            // remainder by a length of zero is never computed.
            var colors = listed.Where(entry => entry.Unlocks).Select(entry => BlockCategoryColorLibrary.Instance.GetBlockColorSet(entry.Block, "Final").TopColor).Distinct().ToArray();
            return new JArray(Enumerable.Range(0, colors is [] ? 0 : ShownUnlocks).Select(i => colors[i % colors.Length])
                .Select(color => new JObject { ["r"] = Math.Round(color.R, 3), ["g"] = Math.Round(color.G, 3), ["b"] = Math.Round(color.B, 3), ["a"] = 1 }));
        }
    }

    public static string TypeOf(string word) => word.TrimStart('+').Split('*')[0];

    private JObject List(bool ofLibrary) => new() { ["_blocks"] = new JArray(listed.Where(entry => entry.Block.TypeName.StartsWith('/') == ofLibrary).Select(Record)) };

    private JObject Record((IBlockDefinition Block, bool Unlocks, int Amount) entry)
    {
        // "/Cat/Purr" splits into an empty part, "Cat" and "Purr": the empty one stands for the
        // leading slash.
        var record = entry.Block.TypeName.Split('/') is ["", var model, var name]
            ? new JObject { ["_name"] = name, ["_model"] = (int)palette.Head.Named<ModelType>(model), ["_category"] = LibraryCategory }
            : new JObject { ["_name"] = entry.Block.TypeName, ["_category"] = entry.Block.Category.ToString() };
        record["_explicitInPalette"] = true;
        if (entry.Unlocks)
            record["_toUnlock"] = true;
        if (entry.Amount > 0)
            record["_consumableAmount"] = entry.Amount;
        return record;
    }
}
