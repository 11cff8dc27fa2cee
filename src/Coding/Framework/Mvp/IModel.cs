/*
 * The data behind a presenter, which disposes of it along with itself.
 */
namespace Modules.Common.Mvp;

public interface IModel : IDisposable;
