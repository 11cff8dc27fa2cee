using Pool = System.Collections.Generic.List<Programming.IBlockDefinitionMetadataView>;

namespace Programming.Palette;

/// <summary>One dealing out of blocks by a palette's rules.</summary>
internal sealed class RuleRun
{
    private readonly NameMatcher names = new();

    public void Run(TabRule? rule, Pool pool, Action<IBlockDefinitionMetadataView, string?> assignToTab)
    {
        switch (rule)
        {
            case null:
                pool.ForEach(block => assignToTab(block, null));
                break;
            case ConstantTabRule constant:
                pool.Sort(PaletteUtil.NaturalBlockOrder);
                pool.ForEach(block => assignToTab(block, constant.Tab));
                break;
            case FilterListTabRule list:
                list.Filters.ForEach(filter => RunFilter(filter, pool, assignToTab));
                break;
            case SpecialOpsTabRule { Special: SpecialOpsTabRule.Reverse } reverse:
                RunReversed(reverse.Tab, pool, assignToTab);
                break;
            case SpecialOpsTabRule other:
                throw new ArgumentException($"Bad special palette tab rule: '{other.Special}'");
            default:
                throw new ArgumentException($"{rule.GetType().Name} is no kind of palette rule.");
        }
    }

    private static T? Named<T>(string? name) where T : struct, Enum => Enum.TryParse<T>(name, out var value) && value.ToString() == name ? value : null;

    private void RunFilter(Filter filter, Pool pool, Action<IBlockDefinitionMetadataView, string?> assignToTab)
    {
        var matched = pool.FindAll(TestOf(filter));

        // Asking whether a library block is broken loads it, which those that are only hidden are spared.
        if (filter.Tab is not null)
            matched.RemoveAll(block => block.BlockDefinition is ErroneousCompositeBlockDefinition);

        var taken = new HashSet<IBlockDefinitionMetadataView>();
        Run(filter.Tab, matched, (block, tab) =>
        {
            assignToTab(block, tab);
            taken.Add(block);
        });
        pool.RemoveAll(taken.Contains);
    }

    private void RunReversed(TabRule? rule, Pool pool, Action<IBlockDefinitionMetadataView, string?> assignToTab)
    {
        var dealt = new List<(IBlockDefinitionMetadataView Block, string? Tab)>();
        Run(rule, pool, (block, tab) => dealt.Add((block, tab)));
        foreach (var (block, tab) in dealt.GroupBy(placed => placed.Tab).SelectMany(oneTab => oneTab.Reverse()))
            assignToTab(block, tab);
    }

    private Predicate<IBlockDefinitionMetadataView> TestOf(Filter filter)
    {
        switch (Enum.Parse<FieldType>(filter.Field!))
        {
            case FieldType.TypeName:
                var isFoundIn = names.Find(filter.Value ?? throw new ArgumentException("A palette's filter by TypeName needs a Value."));
                return block => isFoundIn(block.TypeName);
            case FieldType.Category:
                var category = Named<Category>(filter.Value);
                return block => block.Category == category;
            case FieldType.BlockShape:
                var shape = Named<BlockShape>(filter.Value);
                return block => block.Shape == shape;
            case FieldType.Tag:
                return block => filter.Value is { } tag && block.Tags.Contains(tag);
            default:
                throw new ArgumentOutOfRangeException(nameof(filter), filter.Field, "A palette's filter can't look at a field of this number.");
        }
    }
}
