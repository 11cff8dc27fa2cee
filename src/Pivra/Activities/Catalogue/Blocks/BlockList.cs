using Modules.Common.Util;
using Newtonsoft.Json;

namespace Halix;

public sealed class BlockList
{
    [JsonProperty] private BlockContainerData[] _blocks = [];

    public BlockContainerData[] Blocks
    {
        get => _blocks;
        set => _blocks = value;
    }

    public bool Contains(string name) => Get(name) is not null;

    public bool InExplicitPalette(string name) => Array.Exists(_blocks, block => block.Name == name && block.ExplicitInPalette);

    public bool InToUnlock(string name) => Array.Exists(_blocks, block => block.Name == name && block.ToUnlock);

    public BlockContainerData? Get(string name) => Array.Find(_blocks, block => block.Name == name);

    public BlockContainerData[] GetToUnlock() => Array.FindAll(_blocks, block => block.ToUnlock);

    public void Add(BlockContainerData? block)
    {
        if (block is not null && !Contains(block.Name))
            CArrayUtility.Add(ref _blocks, block);
    }

    public void Remove(string name)
    {
        if (Get(name) is { } block)
            CArrayUtility.Remove(ref _blocks, block);
    }
}
