namespace Halix;

/// <summary>Base of all that a tutorial does or waits for.</summary>
public class TutorialAction;
