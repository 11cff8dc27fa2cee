/*
 * Keeps a stack of ways back and runs the latest one on a click or on Escape. The first push shows
 * the view and starts listening for keys; when a click or a cancel empties the stack, both end.
 * Escape goes through the view's own click event, so both ways meet the same checks in
 * OnButtonClicked.
 */
using Modules.Common.Input;
using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

internal sealed class GlobalBackButtonPresenter : Presenter<IGlobalBackButtonView, IGlobalBackButtonModel>, IGlobalBackButtonPresenter
{
    /// <summary>The latest is last. Any of them may be taken out.</summary>
    private readonly List<ActionContainer> stack = [];

    public GlobalBackButtonPresenter(IViewFactory<IGlobalBackButtonView> factory, IGlobalBackButtonModel model)
        : base(factory, model) =>
        model.AddKeyboardInputJob(new KeyEventJob(model, KeyEventType.OnKeyDown, [KeyCode.Escape], () => View.TriggerButtonClicked()) { IsActive = false });

    /// <summary>
    /// The new view has no handler yet, and it must appear at once if entries are already waiting,
    /// since only a push onto an empty stack shows it.
    /// </summary>
    public override void SetViewFactory(IViewFactory<IGlobalBackButtonView> factory)
    {
        base.SetViewFactory(factory);
        if (stack.Count > 0)
            View.ShowImmediate();
        View.ButtonClicked += OnButtonClicked;
    }

    public Action PushAction(Action onButtonClicked)
    {
        var entry = new ActionContainer(onButtonClicked);
        entry.CancelAction = () =>
        {
            stack.Remove(entry);
            HideViewWhenEmpty();
        };

        stack.Add(entry);
        if (stack.Count == 1)
            ShowView();
        return entry.CancelAction;
    }

    /// <summary>
    /// Compares with the delegate that PushAction returned; null matches nothing, because each
    /// entry gets its own before it is added.
    /// </summary>
    public void RemoveCancelAction(Action? action) => stack.RemoveAll(entry => entry.CancelAction == action);

    private void OnButtonClicked()
    {
        if (stack is not [.., var latest] || !(Model.IsLifespanInterruptible() || Model.IsLifespanBigLib()))
            return;

        // Taken off before it runs, so that an action may push a new entry: the check afterwards
        // then finds the stack filled and leaves the button there.
        stack.Remove(latest);
        latest.Action();
        HideViewWhenEmpty();
    }

    private void ShowView()
    {
        Model.StartListeningOnKeyboardInput();
        View.Show(() => { });
    }

    private void HideViewWhenEmpty()
    {
        if (stack.Count > 0)
            return;

        Model.StopListeningOnKeyboardInput();
        View.Hide(() => { });
    }

    private sealed class ActionContainer(Action action)
    {
        public Action Action => action;

        public Action CancelAction { get; set; } = null!;
    }
}
