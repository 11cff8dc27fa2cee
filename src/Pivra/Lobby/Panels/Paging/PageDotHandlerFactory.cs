/*
 * Makes a row of page dots from one shared template and wraps it in a handler that reports clicks
 * and switches the active dot. Creating the component stores its template for the whole class, and
 * the static methods read it from there. The overloads for colours and sprites only differ in the
 * decorator they pass to the last one, which does the work.
 */
using System.Numerics;
using Pivra;

namespace Halix;

/// <summary>Builds rows of dots. One must have been created in some scene first: it brings the template for all.</summary>
public sealed class PageDotHandlerFactory : Component
{
    /// <summary>The room for one dot.</summary>
    public const float PageButtonWidth = 30;

    /// <summary>
    /// Filled by OnCreated; if several factories are created, the latest one's template counts.
    /// </summary>
    private static readonly ClassWide<Template?> pageDotTemplateStatic = new();

    /// <summary>With a <see cref="PageDot"/> at its top.</summary>
    [Authored]
    public Template PageDotTemplate { get; set; } = null!;

    public static PageDotHandler CreatePageDots(int pageCount, RectTransform rootRectTransform) => CreatePageDots(pageCount, rootRectTransform, _ => { });

    public static PageDotHandler CreatePageDots(int pageCount, RectTransform rootRectTransform, Color onFocusColor, Color onExitColor) =>
        CreatePageDots(pageCount, rootRectTransform, dot => (dot.OnFocusColor, dot.OnExitColor) = (onFocusColor, onExitColor));

    public static PageDotHandler CreatePageDots(int pageCount, RectTransform rootRectTransform, Sprite? onFocusSprite, Sprite? onExitSprite) =>
        CreatePageDots(pageCount, rootRectTransform, dot =>
        {
            (dot.OnFocusSprite, dot.OnExitSprite) = (onFocusSprite, onExitSprite);
            // White for both states leaves the sprites untinted, so only the picture tells them
            // apart.
            dot.OnFocusColor = dot.OnExitColor = Color.White;
        });

    /// <param name="rootRectTransform">A row. It is made as wide as the dots need.</param>
    public static PageDotHandler CreatePageDots(int pageCount, RectTransform rootRectTransform, Action<PageDot> decorator)
    {
        var template = pageDotTemplateStatic.Value
            ?? throw new InvalidOperationException($"No template for page dots is known: put a {nameof(PageDotHandlerFactory)} on an active object first.");
        var spacing = rootRectTransform.GetComponent<HorizontalLayout>()?.Spacing ?? 0;
        // Gaps lie only between dots, one fewer than there are dots: 5 dots with a spacing of 10
        // need 5 × 30 + 4 × 10 = 190. A row without a HorizontalLayout counts as having no
        // spacing.
        rootRectTransform.Width = pageCount * PageButtonWidth + spacing * (pageCount - 1);

        var dots = new List<PageDot>();
        while (dots.Count < pageCount)
        {
            var dot = rootRectTransform.World.Instantiate(template, rootRectTransform).GetComponent<PageDot>()!;
            dot.Transform.LocalScale = Vector3.One;
            dot.Transform.LocalPosition = Vector3.Zero;
            // Runs before the decorator, so with the template's own colours and sprites. What the
            // decorator sets shows only after the next change of activation, so the caller should
            // call Activate on the handler.
            dot.Deactivate();
            decorator(dot);
            dots.Add(dot);
        }

        return new PageDotHandler(dots);
    }

    protected override void OnCreated() => pageDotTemplateStatic.Value = PageDotTemplate;
}
