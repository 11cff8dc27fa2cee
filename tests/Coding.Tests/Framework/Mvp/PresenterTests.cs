/*
 * Checks that a presenter owns one view and one model for as long as it lives. The view is made by
 * the factory at construction, replaced when another factory is set, and destroyed together with
 * the model's disposal.
 */
using Engine.Objects;
using Modules.Common.Mvp;

namespace Coding.Tests.Framework.Mvp;

public sealed class PresenterTests : AppTest
{
    [Fact]
    public void It_has_one_view_that_starts_hidden()
    {
        var model = new Model();
        var presenter = new Presenter<Button, Model>(new Factory(World), model);
        // The search includes inactive objects, since the presenter hides the view that the
        // factory made.
        var first = Assert.Single(World.FindComponents<Button>(withInactive: true));
        Assert.False(first.Object.ActiveSelf);

        presenter.SetViewFactory(new Factory(World));
        // The old view is gone and the new one exists as soon as the factory is set.
        Assert.NotSame(first, Assert.Single(World.FindComponents<Button>(withInactive: true)));

        presenter.Dispose();
        Assert.Empty(World.FindComponents<Button>(withInactive: true));
        Assert.True(model.IsDisposed);
    }

    private sealed class Button : View;

    private sealed class Factory(World world) : IViewFactory<Button>
    {
        public Button Create() => world.CreateObject("Button").AddComponent<Button>();
    }

    private sealed class Model : IModel
    {
        public bool IsDisposed { get; private set; }

        public void Dispose() => IsDisposed = true;
    }
}
