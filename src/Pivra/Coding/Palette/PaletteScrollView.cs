namespace Programming;

/// <summary>The blocks of the palette's open tab.</summary>
public static class PaletteScrollView
{
    /// <summary>A pointer is held on a block of the palette.</summary>
    public sealed class PaletteViewInteraction : InteractionLifespan
    {
        public override bool Interruptable => true;

        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }
    }

    /// <summary>A block is being taken out of the palette.</summary>
    public sealed class PaletteViewInstantiation : InteractionLifespan
    {
        public override bool Interruptable => true;

        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }
    }
}
