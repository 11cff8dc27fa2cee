using Engine.Input.Events;
using Kivo.Accounts;
using Kivo.Core.Promises;
using StandIns.Services.Accounts;
using StandIns.Services.Browser;

namespace Pivra.Tests.Services;

/// <summary>Base of tests that need a user: they log in as a person would, through the tab's pages.</summary>
public abstract class AccountTest : ServicesTest
{
    protected IKivoIDService Id => Root.kivoidService;

    protected BrowserTab Tab => StandIns.Tab;

    /// <summary>Starts the app so that its screens take taps and keys.</summary>
    protected void StartWithHands()
    {
        World.CreateObject("Event system").AddComponent<EventSystem>();
        Start();
    }

    /// <summary>Chooses the account of that name in the tab, or makes it there. The tokens are yet to be fetched.</summary>
    protected Promise BeginLogin(string name = "Ada", bool isVerified = true)
    {
        var login = Id.Login(adult: true);
        var page = Assert.IsType<LoginPage>(Tab.Page);
        if (page.Accounts.FirstOrDefault(account => account.Name == name) is { } known)
            page.Choose(known);
        else
            page.Create(name, isVerified);
        return login;
    }

    protected Account LogIn(string name = "Ada")
    {
        Await(BeginLogin(name));
        return StandIns.Accounts.All.Single(account => account.Name == name);
    }

    /// <summary>Waits for a page with one button, and presses that.</summary>
    protected NotePage PressInTab()
    {
        World.StepUntil(() => Tab.Page is not null);
        var page = Assert.IsType<NotePage>(Tab.Page);
        page.Press();
        return page;
    }

    protected void AnswerGate(bool rightly) => World.AnswerGate(rightly);
}
