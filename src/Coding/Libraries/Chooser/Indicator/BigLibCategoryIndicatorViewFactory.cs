/*
 * Gives the base factory the path of the template for the indicator's view.
 */
using ZIB.Customization.Views.Interfaces;

namespace Programming;

internal sealed class BigLibCategoryIndicatorViewFactory() : TemplateViewFactory<IBigLibCategoryIndicatorView>(TemplatePath)
{
    public const string TemplatePath = "ZIB/Prefabs/BigLibCategoryIndicatorView";
}
