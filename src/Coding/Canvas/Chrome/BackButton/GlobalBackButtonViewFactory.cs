using ZIB.Customization.Views.Interfaces;

namespace Programming;

public sealed class GlobalBackButtonViewFactory() : TemplateViewFactory<IGlobalBackButtonView>(TemplatePath)
{
    public const string TemplatePath = "ZIB/Prefabs/GlobalBackButtonView";
}
