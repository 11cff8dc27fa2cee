namespace Halix;

internal static class ProjectsBackSteps
{
    /// <summary>Has the button close the sheet of icons first, then put the edited tile back, before it does anything else.</summary>
    public static void LeadOutOf(this StackableButton backButton, ProjectsView projects)
    {
        projects.onIconSelectorBecameVisible += () => backButton.AddOperation(projects.HideIconSelector);
        projects.onIconSelectorBecameInvisible += () => backButton.RemoveOperation(projects.HideIconSelector);
        projects.onProjectEditEngaged += () => backButton.AddOperation(projects.DismissCurrentlySelectedProject);
        projects.onProjectEditExited += () => backButton.RemoveOperation(projects.DismissCurrentlySelectedProject);
    }
}
