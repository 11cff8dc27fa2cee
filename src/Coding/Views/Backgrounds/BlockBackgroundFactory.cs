using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Makes the bodies of blocks.</summary>
public sealed class BlockBackgroundFactory : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<BlockBackgroundFactory>();
    private static readonly ClassWide<BlockBackgroundFactory> Registered = new();

    public static BlockBackgroundFactory Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BlockCategoryColorLibrary), typeof(SpriteRepo)];

    [Authored]
    public Template InstructionBackgroundPrefab { get; set; } =
        new("InstructionBackground", InstructionBackgroundTemplate.Build);

    [Authored]
    public Template StartInstructionBackgroundPrefab { get; set; } =
        new("StartInstructionBackground", InstructionBackgroundTemplate.BuildStart);

    [Authored]
    public Template EndInstructionBackgroundPrefab { get; set; } =
        new("EndInstructionBackground", InstructionBackgroundTemplate.BuildEnd);

    [Authored]
    public Template LoopInstructionBackgroundPrefab { get; set; } =
        new("LoopInstructionBackground", EnclosingBackgroundTemplate.Build);

    [Authored]
    public Template LoopForeverInstructionBackgroundPrefab { get; set; } =
        new("LoopForeverInstructionBackground", EnclosingBackgroundTemplate.BuildForever);

    [Authored]
    public Template SwitchInstructionBackgroundPrefab { get; set; } =
        new("SwitchInstructionBackground", SwitchBackgroundTemplate.Build);

    [Authored]
    public Template ContextVariantInstructionBackgroundPrefab { get; set; } =
        new("ContextVariantInstructionBackground", ContextBackgroundTemplate.Build);

    [Authored]
    public Template InstructionParameterBackgroundPrefab { get; set; } =
        new("InstructionParameterBackground", ParameterBackgroundTemplate.BuildForInstruction);

    [Authored]
    public Template DataBlockBackgroundPrefab { get; set; } =
        new("DataBlockBackground", DataBackgroundTemplate.Build);

    [Authored]
    public Template DataBlockParameterBackgroundPrefab { get; set; } =
        new("DataBlockParameterBackground", ParameterBackgroundTemplate.BuildForData);

    [Authored]
    public Template OperatorBackgroundPrefab { get; set; } =
        new("OperatorBackground", OperatorBackgroundTemplate.Build);

    [Authored]
    public Template CommentBackgroundPrefab { get; set; } =
        new("CommentBackground", CommentBackgroundTemplate.Build);

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <summary>In the block's shape and colours, with a slot for each of its parameters. None for shapes that have no body.</summary>
    public RectTransform? CreateBlockBackground(IBlockDefinition? definition)
    {
        if (GetBackgroundPrefab(definition) is not { } template)
            return null;

        var handler = World.Instantiate(template).GetComponent<BlockViewBackgroundHandler>()!;
        if (definition is null)
            return handler.RectTransform;

        if (handler is BackgroundHandlerWithParameters withParameters)
            InstantiateParameters(definition, withParameters);
        if (definition is ICompositeBlockDefinition)
            SignalPanel.AddTo(handler, definition);
        if (definition is ParameterDataBlockDefinition parameter)
            ParameterKindSign.AddTo(handler, parameter.ValueType);
        SetSprites(definition, handler);
        handler.HighlightEnabled = true;
        BlockFactoryUtility.ApplyColorSet(definition, handler);
        if (handler is SwitchInstructionBackgroundHandler @switch)
            @switch.SetAuxiliaryIcons(definition.AuxiliaryIcons);
        return handler.RectTransform;
    }

    /// <summary>None, with an error in the log, for shapes and kinds of blocks that have no body.</summary>
    public Template? GetBackgroundPrefab(IBlockDefinition? definition)
    {
        switch (definition)
        {
            case null:
                return InstructionBackgroundPrefab;
            case IInstructionBlockDefinition instruction:
                return GetInstructionPrefab(instruction.Shape);
            case IDataBlockDefinition { Shape: BlockShape.BinaryInput }:
                return OperatorBackgroundPrefab;
            case IDataBlockDefinition { Shape: BlockShape.RegularData }:
                return DataBlockBackgroundPrefab;
            case IDataBlockDefinition data:
                Logger.Error("Unknown shape for DataBlock " + data.Shape);
                return null;
            case ICommentBlockDefinition:
                return CommentBackgroundPrefab;
            default:
                Logger.Error("Unknown block type: " + definition.GetType().Name);
                return null;
        }
    }

    private void InstantiateParameters(IBlockDefinition definition, BackgroundHandlerWithParameters handler)
    {
        var template = definition.Shape == BlockShape.RegularData ? DataBlockParameterBackgroundPrefab : InstructionParameterBackgroundPrefab;
        var left = handler.ParameterOrigin;
        for (var i = definition.ParameterDefinitions.Count; i > 0; i--)
        {
            var slot = World.Instantiate(template, handler.ParameterOrigin).GetComponent<InstructionParameterBackgroundHandler>()!;
            slot.LeftRect = left;
            left = slot.ParameterRect;
            handler.ParameterBackgroundHandlers.Add(slot);
            handler.AllBackgroundImages.Add(slot.ParameterImage);
            handler.AllBackgroundImages.Add(slot.LeftStretchImage);
        }
    }

    private static void SetSprites(IBlockDefinition definition, BlockViewBackgroundHandler handler)
    {
        switch (handler)
        {
            case OperatorBackgroundHandler @operator:
                if (GetSprites<OperatorBackgroundSpriteSet>(definition) is { } inputs)
                    SetInputSprites(@operator, inputs);
                break;
            case RegularDataBlockBackgroundHandler data:
                var sprites = GetSprites<RegularDataBlockBackgroundSpriteSet>(definition);
                data.OutputImage.Sprite = sprites?.OutputSprite;
                SetParameterSprites(data, sprites);
                break;
            case InstructionBackgroundHandler and not CommentBlockBackgroundHandler:
                SetParameterSprites((InstructionBackgroundHandler)handler, GetSprites<InstructionBackgroundSpriteSet>(definition));
                break;
        }
    }

    private static void SetInputSprites(OperatorBackgroundHandler handler, OperatorBackgroundSpriteSet sprites)
    {
        handler.OperatorInput.LeftInputRect.GetComponent<Image>()!.Sprite = sprites.LeftInputSprite;
        handler.OperatorInput.RightInputRect.GetComponent<Image>()!.Sprite = sprites.RightInputSprite;
        handler.OperatorOutput.OutputImage.Sprite = sprites.OutputSprite;
    }

    private static void SetParameterSprites(BackgroundHandlerWithParameters handler, BackgroundWithParametersSpriteSet? sprites)
    {
        foreach (var (slot, sprite) in handler.ParameterBackgroundHandlers.Zip(sprites?.ParameterSprites ?? []))
            slot.ParameterImage.Sprite = sprite;
    }

    private static T? GetSprites<T>(IBlockDefinition definition)
        where T : class, BackgroundSpriteSet => SpriteRepo.Instance?.GetBlockBackgroundSpriteSet<T>(definition);

    private Template GetInstructionPrefab(BlockShape shape) => shape switch
    {
        BlockShape.Start => StartInstructionBackgroundPrefab,
        BlockShape.End => EndInstructionBackgroundPrefab,
        BlockShape.Loop => LoopInstructionBackgroundPrefab,
        BlockShape.Switch => SwitchInstructionBackgroundPrefab,
        BlockShape.LoopForever => LoopForeverInstructionBackgroundPrefab,
        BlockShape.Context => ContextVariantInstructionBackgroundPrefab,
        BlockShape.Comment => CommentBackgroundPrefab,
        _ => InstructionBackgroundPrefab,
    };
}
