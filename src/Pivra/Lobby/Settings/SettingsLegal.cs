using System.Numerics;
using Kivo.Core.Legal;
using Pivra;

namespace Halix;

/// <summary>Fills the settings' legal group with the policy that was asked for.</summary>
public sealed class SettingsLegal : Component
{
    private const string BoldEnd = "</b>";

    private KivoIntegrationHandler? integrationHandler;

    [Authored]
    public Label Headline { get; set; } = null!;

    /// <summary>Its object carries the label of one paragraph.</summary>
    [Authored]
    public Template TextPartTemplate { get; set; } = null!;

    [Authored]
    public RectTransform ScrollContent { get; set; } = null!;

    /// <summary>Each bold heading of the first text ends a paragraph of its own; the other texts stay as they are.</summary>
    public static string[] SplitUp(IReadOnlyList<string> body)
    {
        if (body.Count == 0)
            return [];

        var pieces = body[0].Split(BoldEnd, StringSplitOptions.RemoveEmptyEntries)
            .Select((piece, place) => (place == 0 ? "\n" : "") + piece.Replace("</size>", "").TrimStart() + BoldEnd);
        return [.. pieces, .. body.Skip(1)];
    }

    public void ConfigureLegal(PolicyType legalType)
    {
        foreach (var paragraph in ScrollContent.Children.ToArray())
            World.Destroy(paragraph.Object);
        ScrollLegalTextToTop();

        var legal = GenerateLegalText(legalType);
        Headline.Text = legal.Title;
        foreach (var part in legal.RichTextsParts)
            World.Instantiate(TextPartTemplate, ScrollContent).GetComponent<Label>()!.Text = part;
    }

    public KivoLegalTextContainer GenerateLegalText(PolicyType policyType) => integrationHandler?.LocalizationManager is { } texts
        ? new(texts.GetPolicyTitle(policyType), SplitUp(texts.GetPolicyBody(policyType)))
        : new("", []);

    public void ScrollLegalTextToTop() => ScrollContent.AnchoredPosition = Vector2.Zero;

    protected override void OnFirstUpdate()
    {
        SettingsNavigation.onLegalChanged += ConfigureLegal;
        KivoIntegrationHandler.OnInitializationComplete += Keep;
    }

    protected override void OnDestroyed()
    {
        SettingsNavigation.onLegalChanged -= ConfigureLegal;
        KivoIntegrationHandler.OnInitializationComplete -= Keep;
    }

    private void Keep(KivoIntegrationHandler services) => integrationHandler = services;

    public readonly record struct KivoLegalTextContainer(string Title, string[] RichTextsParts);
}
