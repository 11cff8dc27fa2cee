/*
 * Applies ColorModifier to a Label and adds nothing of its own.
 */
namespace Halix;

public sealed class UITextColorModifier : ColorModifier<Label>;
