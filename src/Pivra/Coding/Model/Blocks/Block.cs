using Modules.SnapSystem;
using Pivra;

namespace Programming.Blocks;

/// <summary>Base of all blocks. <see cref="BlockModelFactory"/> makes them, with their snap points.</summary>
public abstract partial class Block : IBlock
{
    private static readonly ClassWide<int> BlocksMade = new();

    private readonly string name;

    protected Block(IBlockDefinition definition)
    {
        Definition = definition ?? throw new ArgumentNullException(nameof(definition), "Definition must not be null");
        Parameters = definition.ParameterDefinitions.Select((parameter, position) => new Parameter(parameter, this, position)).ToList();
        name = $"{definition.TypeName}#{++BlocksMade.Value}";
    }

    public IBlockDefinition Definition { get; }

    public IReadOnlyList<IParameter> Parameters { get; }

    public IParameter FirstParameter => Parameters[0];

    public List<SnapPoint> SnapPoints { get; set; } = [];

    public SnapPoint? AnchorSnapPoint { get; set; }

    public ISnapBlockView? View { get; set; }

    public bool DragEnabled { get; set; } = true;

    public EngineObject? RootEngineObject => View?.RootGameObject;

    public EngineObject? ViewEngineObject => View?.ContentView?.RectTransform.Object;

    public SnapPoint? GetSnapPointByName(string pointName)
    {
        foreach (var point in SnapPoints)
        {
            if (point.Name == pointName)
                return point;
        }

        return null;
    }

    public SnapPoint? GetSnapPointForParameter(int index) => GetSnapPointByName(BlockModelFactory.GetParameterSnapPointName(index));

    public SnapPoint? GetSnapPointForInnerStart(int index) => GetSnapPointByName(BlockModelFactory.GetInnerStartSnapPointName(index));

    public void OnSingleTap(PointerEventData eventData)
    {
        CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
        if (InteractionLifespan.CurrentInteraction?.TakeBlockTap(this, eventData) != true)
            SingleTapAction();
    }

    public virtual void OnPotentialDrag(PointerEventData eventData) =>
        InteractionLifespan.CurrentInteraction?.TakePotentialBlockDrag(this, eventData);

    public virtual void SingleTapAction()
    {
    }

    public virtual void OnDeleteBlock()
    {
    }

    /// <summary>The type name, "#" and a number that no other block of the app has.</summary>
    public virtual string Name() => name;

    public override string ToString() => name;
}
