/*
 * Makes the back button's view from the template at TemplatePath, through its base class.
 */
using ZIB.Customization.Views.Interfaces;

namespace Programming;

internal sealed class GlobalBackButtonViewFactory() : TemplateViewFactory<IGlobalBackButtonView>(TemplatePath)
{
    public const string TemplatePath = "ZIB/Prefabs/GlobalBackButtonView";
}
