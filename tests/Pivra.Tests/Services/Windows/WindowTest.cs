/*
 * Gives derived tests short helpers to open the services' window, tap things in it and look up
 * components; each helper that acts steps the world half a second afterwards, so that assertions
 * meet a window at rest.
 */
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Kivo.Core.UI;
using Kivo.Core.UI.Cadrelo;

namespace Pivra.Tests.Services.Windows;

/// <summary>Base of tests that walk through the services' own windows.</summary>
public abstract class WindowTest : AccountTest
{
    protected WindowTest() => StartWithHands();

    protected IIntegrationHubUIService Ui => Root.integrationHubUIService;

    protected int LoadingAnimations => World.FindComponents<Cadrelo>().Count;

    /// <summary>
    /// Reaches inactive components too, and a miss comes back as null in spite of the return type,
    /// so ask Shows first where presence is the question.
    /// </summary>
    protected T The<T>()
        where T : Component => World.FindComponent<T>(withInactive: true)!;

    protected bool Shows<T>()
        where T : Component => World.FindComponent<T>() is not null;

    protected bool Says(string text) => World.FindComponents<Label>().Exists(label => label.Text.Contains(text, StringComparison.Ordinal));

    /// <summary>Lets motions end and quick answers come.</summary>
    protected void Rest() => World.StepSeconds(0.5);

    protected void OpenWindow()
    {
        Ui.ShowWindow();
        Rest();
    }

    protected void Tap(string name)
    {
        World.Tap(name);
        Rest();
    }

    protected void Tap(Component thing)
    {
        World.Tap(thing);
        Rest();
    }
}
