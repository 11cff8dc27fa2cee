/*
 * Makes the composite block editor's view from the template that TemplatePath names.
 */
using ZIB.Customization.Views.Interfaces;

namespace Programming;

internal sealed class CompositeBlockEditorViewFactory() : TemplateViewFactory<ICompositeBlockEditorView>(TemplatePath)
{
    public const string TemplatePath = "ZIB/Prefabs/CompositeBlockEditorView";
}
