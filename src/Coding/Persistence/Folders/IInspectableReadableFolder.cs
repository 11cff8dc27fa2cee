/*
 * Joins reading and listing, so listed paths can be read directly.
 */
namespace Programming;

public interface IInspectableReadableFolder : IReadableFolder, IInspectableFolder;
