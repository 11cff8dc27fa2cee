namespace Halix;

/// <summary>What an action can name on the programming screen. The numbers are those of the activities' records.</summary>
public enum TutorialUIElement
{
    BackButton = 0,
    BuildingInstructions = 1,
    Hints = 2,
    GlobalStop = 3,
    GlobalPlay = 4,
    Settings = 5,
    ModelBlockExit = 6,
    HintVideoInput = 7,
    HintsCloseButton = 8,
}
