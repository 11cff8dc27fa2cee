using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

/// <summary>Shows which category of the big library is open.</summary>
public interface IBigLibCategoryIndicatorPresenter : IPresenter<IBigLibCategoryIndicatorView, IBigLibCategoryIndicatorModel>;
