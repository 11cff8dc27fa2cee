/*
 * Finds the first button in an array whose model matches, or null when none does.
 */
namespace Halix;

public static class ModelButtonExtensions
{
    public static ModelButton? GetModelButton(this ModelButton[] buttons, ModelType type) => Array.Find(buttons, button => button.Model == type);
}
