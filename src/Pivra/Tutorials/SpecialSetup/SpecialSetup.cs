/*
 * Pairs a special setup with the picture that is shown for it.
 */
namespace Halix;

public readonly record struct SpecialSetup(ESetupIllustration Setup, Sprite Sprite);
