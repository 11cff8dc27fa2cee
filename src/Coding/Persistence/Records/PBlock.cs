using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>What all stored blocks have in common.</summary>
public abstract class PBlock
{
    /// <summary>The type name of the block's definition. That of a library block begins with "/".</summary>
    [JsonRequired]
    public string operation = null!;

    /// <summary>Only kept: nothing reads it.</summary>
    public string? widgetId;

    /// <summary>A number, truth value or text for each parameter. None keeps the parameter's default.</summary>
    public List<object?>? literalParams;

    /// <summary>What is plugged into each parameter.</summary>
    public List<PDataBlock?>? blockParams;

    protected PBlock()
    {
    }

    protected PBlock(string operation, IEnumerable<object?>? literalParams)
    {
        this.operation = operation;
        this.literalParams = literalParams?.ToList();
    }

    public PBlock AddParameter(PDataBlock? dataBlock)
    {
        (blockParams ??= []).Add(dataBlock);
        return this;
    }
}
