using System.Collections;
using Kivo.Sync;

namespace Pivra.Services.Sync;

/// <summary>A friend in the inbox, with their projects below, which can be folded away.</summary>
public sealed class InboxItemFriend : FriendPortrait
{
    private readonly List<InboxItemProject> items = [];
    private InboxMenu inbox = null!;
    private Routine? folding;

    [Authored]
    public RectTransform Content { get; set; } = null!;

    /// <summary>Of an <see cref="InboxItemProject"/>.</summary>
    [Authored]
    public Template ProjectItem { get; set; } = null!;

    [Authored]
    public Toggle ExpandCollapseToggle { get; set; } = null!;

    public IReadOnlyList<InboxItemProject> Items => items;

    public void Setup(SharedProjectInfo sharedProjectInfo, InboxMenu inbox)
    {
        this.inbox = inbox;
        ExpandCollapseToggle.ValueChanged += OnToggled;
        Portray(sharedProjectInfo.FriendModel);
        AddProjectModels(sharedProjectInfo.ProjectModels);
    }

    /// <summary>Shows these projects from now on. One that is being taken or refused has its own way of leaving.</summary>
    public void Follow(List<ProjectModel> projects)
    {
        foreach (var item in items.FindAll(item => !item.IsLeaving && !projects.Exists(project => project.ID == item.ProjectId)))
            ChildIsRemoved(item.ProjectId);
        AddProjectModels(projects.FindAll(project => !items.Exists(item => item.ProjectId == project.ID)));
    }

    public void AddProjectModels(List<ProjectModel> projects)
    {
        foreach (var project in projects)
        {
            ExpandCollapseToggle.IsOn = true;
            items.Add(World.Instantiate(ProjectItem, Content).GetComponent<InboxItemProject>()!);
            items[^1].Setup(this, project, inbox);
        }
    }

    public void ChildIsRemoved(string projectId)
    {
        if (items.Find(item => item.ProjectId == projectId) is not { } gone)
            return;

        items.Remove(gone);
        World.Destroy(gone.Object);
    }

    protected override void OnEnabled() => Content.Object.SetActive(ExpandCollapseToggle.IsOn);

    private void OnToggled(bool isExpanded)
    {
        StopRoutine(folding);
        if (!isExpanded)
        {
            folding = StartRoutine(Fold());
            return;
        }

        // Its items come anew when they are switched on, however far they had gone.
        Content.Object.SetActive(false);
        Content.Object.SetActive(true);
    }

    private IEnumerator Fold()
    {
        items.ToList().ForEach(item => item.Hide(immediate: false));
        yield return Pause.Until(() => !items.Exists(static item => item.IsAnimating));
        Content.Object.SetActive(false);
    }
}
