using Pivra;

namespace Programming;

/// <summary>What a tap on a slot of the palette does.</summary>
public class PaletteSpecialAction
{
    public virtual void OnClick(BlockPaletteView blockPaletteView)
    {
    }
}

public class NewBlockSpecialAction : PaletteSpecialAction;

public sealed class NewCompositeBlockSpecial : NewBlockSpecialAction;

public sealed class NewSoundBlockSpecial : NewBlockSpecialAction;

public sealed class EditCompositeBlockSpecial : PaletteSpecialAction;

public sealed class EditSoundBlockSpecial : PaletteSpecialAction;

/// <summary>Shows a block of the palette enlarged while it is edited.</summary>
public abstract class EditedBlockCanvas
{
    private static readonly ClassWide<EditedBlockCanvas?> Registered = new();

    public static EditedBlockCanvas? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void HideEditedBlockView(Action? onAnimationComplete, bool animate, bool animateToZero);
}

/// <summary>The pickers for a composite block's kind and colour are open.</summary>
public abstract class CompositeBlockSettingsAdornerInteractionLifespan : InteractionLifespan;
