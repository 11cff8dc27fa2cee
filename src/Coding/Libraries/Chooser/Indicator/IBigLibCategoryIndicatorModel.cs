/*
 * Tells when a category is entered, with its icon, or left.
 */
using Modules.Common.Mvp;

namespace Programming;

public interface IBigLibCategoryIndicatorModel : IModel
{
    event Action<Sprite?>? OnBigLibCategoryEnter;

    event Action? OnBigLibCategoryExit;
}
