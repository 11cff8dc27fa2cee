using Tool.Sounds.Synthesis;
using static Tool.Sounds.Music.Notes;
using static Tool.Sounds.Synthesis.Sources;
using static Tool.Sounds.Synthesis.Workshop;

namespace Tool.Sounds.Interface;

/// <summary>What blocks sound like in the hand. These are heard a hundred times a day, so they are short, soft and wooden.</summary>
internal static class BlockSounds
{
    public static Sound[] All =>
    [
        new("ui_block_drag_from_toolbox", () => Bubble(330, 0.13) + Wood(660, 0.05) * 0.4 + Swish(0.11, [700, 1500]) * 0.15),
        new("ui_block_connect_rev1", () => Brick(0.6) * 0.5 + (Wood(Hertz("G5"), 0.13) + Board(260) * 0.5 + Brick(0.3) * 0.4).At(0.035)),
        new("ui_block_drop_on_canvas", () => Board(270) + Wood(392, 0.09) * 0.5),
        new("ui_block_delete", () => Paper(0.24, [2100, 900]) + Sine(0.2, [520, 330, 190]).Fade(0.02, 0.15).At(0.04) * 0.25 + Board(150).At(0.22) * 0.5),
        new("TriggerOn", () => Wood(900, 0.04) * 0.5 + Bell(Hertz("G5"), 0.35).At(0.01)) { Tuning = "G5" },
        new("ui_duplicate", () => Series(0.085, Pitches("E5 E5"), pitch => Wood(pitch, 0.14) + Bubble(pitch / 2, 0.08) * 0.4)),
        new("ui_undo", () => Swish(0.16, [1500, 600]) * 0.2 + Series(0.08, Pitches("G5 D5"), pitch => Wood(pitch, 0.18))) { Tuning = "G5 D5" },
        new("ui_redo", () => Swish(0.16, [600, 1500]) * 0.2 + Series(0.08, Pitches("D5 G5"), pitch => Wood(pitch, 0.18))) { Tuning = "D5 G5" },
        new("Interrupt", () => Saw(0.22, [330, 290, 165]).Below([1300, 350]).Fade(0.004, 0.18) + Board(170) * 0.6),
    ];
}
