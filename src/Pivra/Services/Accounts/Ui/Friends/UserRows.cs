using Kivo.Core.Promises;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>The rows of one kind that are in use, and the pool that they come from.</summary>
internal sealed class UserRows<T>(Template template, Transform parent)
    where T : UserRow
{
    private readonly ObjectPool<T> pool = new(template, parent, FriendsFragment.FRIENDS_POOL_SIZE);
    private readonly List<T> rows = [];

    public bool IsEmpty => rows.Count == 0;

    /// <summary>A row for each model, and then their pictures as one batch.</summary>
    public void Add<TModel>(IEnumerable<TModel>? models, Action<T, TModel> fill)
    {
        var userIds = new List<string>();
        foreach (var model in models ?? [])
        {
            var row = pool.GetFirstAvailable();
            fill(row, model);
            rows.Add(row);
            userIds.Add(row.UserId);
        }

        if (userIds.Count > 0)
            ShowPictures(userIds).Catch(_ => { }).Done();
    }

    public void Remove(string userId) => RemoveAll(row => row.UserId == userId);

    public void Clear() => RemoveAll(_ => true);

    private void RemoveAll(Predicate<T> goes)
    {
        rows.FindAll(goes).ForEach(row => row.Object.SetActive(false));
        rows.RemoveAll(goes);
    }

    /// <summary>By id and not by place, since the rows may be others by the time that the pictures come.</summary>
    private async Promise ShowPictures(List<string> userIds)
    {
        var textures = await KivoRoot.Instance!.avatarService.FetchAvatarBatch(userIds, AvatarImageType.Head);
        foreach (var (userId, texture) in userIds.Zip(textures))
            rows.FindAll(row => row.IsAlive() && row.UserId == userId).ForEach(row => row.SetAvatar(new Sprite(texture)));
    }
}
