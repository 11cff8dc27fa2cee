namespace Programming.Persistence;

public interface IWriteableCompositeBlockFolder : ICompositeBlockFolder, IWriteableFolder
{
    void DeleteBlockFolder();

    void EnsureBlockFolderExists();
}
