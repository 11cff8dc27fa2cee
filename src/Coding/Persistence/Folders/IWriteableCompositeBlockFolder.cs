/*
 * Adds writing, creating and deleting to a composite block's folder.
 */
namespace Programming.Persistence;

internal interface IWriteableCompositeBlockFolder : ICompositeBlockFolder, IWriteableFolder
{
    void DeleteBlockFolder();

    void EnsureBlockFolderExists();
}
