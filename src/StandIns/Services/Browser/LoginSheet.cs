using Cardboard;
using Engine.Drawing;
using Engine.Input;
using Engine.Routines;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Services.Accounts;

namespace StandIns.Services.Browser;

/// <summary>The accounts to choose from, and below them the form for a new one.</summary>
internal sealed class LoginSheet(LoginPage page)
{
    private const int LongestName = 20;
    private const float RowHeight = 72;

    public void Build(RectTransform paper)
    {
        paper.Column(12, Sizes.OnPaper);
        paper.Text("Heading", page.Heading, Letters.Heading.Centered.OneLine);
        if (page.Accounts.Count == 0)
            AddWelcome(paper);
        else
            AddAccounts(paper);
        paper.Rule();
        AddForm(paper);
    }

    private static void AddWelcome(RectTransform paper)
    {
        var welcome = paper.Place("Welcome").GrowHigh().Column(Sizes.Gap, across: Align.Center, along: Align.Center);
        var crowd = welcome.Place("Crowd").Row(Sizes.Tight, along: Align.Center);
        foreach (var (seed, size) in new[] { ("j", 96), ("h", 132), ("e", 96) })
            crowd.Avatar(seed, size);
        welcome.Text("Text", "Type a name, and you get a robot of your own.", Letters.Body.Centered);
    }

    private void AddAccounts(RectTransform paper)
    {
        var rows = paper.List("Accounts", spacing: 6, padding: Border.Of(sides: Sizes.Tight)).GrowHigh().Content!;
        foreach (var account in page.Accounts)
            AddRow(rows, account);
    }

    private void AddRow(RectTransform rows, Account account)
    {
        var row = rows.Place(account.Name).Row(Sizes.Gap, Border.Of(sides: 12)).Sized(height: RowHeight).Pressable(shrinksBy: 0.03f);
        row.Patch("Paint", Paints.Board.WithAlpha(0.35f)).OutOfLine();
        row.Avatar(account.Id, size: 60);
        row.Text("Nickname", account.Name, Letters.Body.Bold.OneLine).GrowWide();
        if (!account.IsVerified)
            row.Text("State", "not verified", Letters.Small.OneLine.In(Paints.Red));
        row.Picture(Sign.Next, size: 24);
        row.With<Button>().OnClick(() => page.Choose(account));
    }

    private void AddForm(RectTransform paper)
    {
        var hint = paper.Text("Prompt", "", Letters.Small.OneLine);
        var line = paper.Place("New account").Row(12);
        var name = line.Field("Name", "Your name").Sized(width: 120).GrowWide();
        name.CharacterLimit = LongestName;
        var create = line.Button("Create", Sign.Plus, Paints.Green).Captioned("Create");
        var choice = paper.Place("Choice").Row(12);
        var verified = choice.TickBox("Verified");
        verified.IsOn = true;
        choice.Text("Text", "Its e-mail address counts as verified", Letters.Small.OneLine).GrowWide();

        void Follow(string text)
        {
            var isTaken = page.IsTaken(text.Trim());
            create.Interactable = text.Trim().Length > 0 && !isTaken;
            (hint.Text, hint.Color) = isTaken ? ("That name is taken.", Paints.Red) : ("A new account", Paints.FaintInk);
        }

        void Create() => page.Create(name.Text.Trim(), verified.IsOn);

        Follow("");
        name.TextChanged += Follow;
        create.Clicked += Create;
        name.Ended += _ =>
        {
            var keys = name.World.Input.Keyboard;
            if (create.Interactable && (keys.WentDown(KeyCode.Enter) || keys.WentDown(KeyCode.KeypadEnter)))
                Create();
        };
        paper.World.Runner.CallAfter(0, name.Focus);
    }
}
