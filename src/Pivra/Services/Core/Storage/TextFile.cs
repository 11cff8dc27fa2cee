/*
 * Pairs a bundled text with its resource's name for TextFileUtility.
 */
namespace Kivo.Core;

public sealed record TextFile(string Name, string Text);
