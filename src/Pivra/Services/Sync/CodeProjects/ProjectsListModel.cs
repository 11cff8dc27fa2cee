/*
 * Holds a list of projects; its own data member stands in for an Envelope.
 */
namespace Kivo.Sync;

public sealed record ProjectsListModel(List<ProjectModel>? data);
