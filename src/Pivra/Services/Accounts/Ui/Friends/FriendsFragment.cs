/*
 * Keeps three groups of rows under one parent: friend requests, friends and search hits.
 * GetFriends starts over and loads the first two, while SearchUsers replaces them with hits once
 * an answer comes. The counter listing marks late answers as stale, and showsHits keeps lists that
 * arrive late from mixing with hits. Rows report back through FriendshipAccepted,
 * FriendshipRejected and RemoveUser, which update the lists without loading them again.
 */
using Kivo.Core.Promises;
using Kivo.Core.UI.Cadrelo;
using Kivo.Logger;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>Lists those who ask to be the user's friends and those who are, or else what a search has found.</summary>
public sealed class FriendsFragment : UiFragment
{
    public const int FRIENDS_POOL_SIZE = 10;
    public const int MIN_SEARCH_LENGTH = 4;

    private static readonly ILog Logger = LogManager.GetLogger<FriendsFragment>();

    private UserRows<FriendRequestElement> requests = null!;
    private UserRows<FriendElement> friends = null!;
    private UserRows<SearchUserElement> hits = null!;
    private string defaultSearch = "";

    /// <summary>Counts the askings for the lists. What was asked before the latest is of no interest any more.</summary>
    private int listing;
    /// <summary>
    /// Set when hits replace the lists, and cleared only by StartOver.
    /// </summary>
    private bool showsHits;

    [Authored]
    public RectTransform ListParent { get; set; } = null!;

    [Authored]
    public EngineObject NoFriendsView { get; set; } = null!;

    [Authored]
    public EngineObject NoResultsView { get; set; } = null!;

    [Authored]
    public SearchBar Search { get; set; } = null!;

    [Authored]
    public Template FriendTemplate { get; set; } = null!;

    [Authored]
    public Template RequestTemplate { get; set; } = null!;

    [Authored]
    public Template SearchUserTemplate { get; set; } = null!;

    [Authored]
    public AddFriendPopup AddFriendPopup { get; set; } = null!;

    [Authored]
    public RemoveFriendPopupBase RemoveFriendPopup { get; set; } = null!;

    private static IFriendsListService Service => KivoRoot.Instance!.friendsListService;

    private LoadingScreen Loading => field ??= new(this);

    public override void Init(UIManager uIManager)
    {
        base.Init(uIManager);
        // Both popups need the manager before a row can open them.
        AddFriendPopup.SetContext(uIManager);
        RemoveFriendPopup.SetContext(uIManager);
    }

    public override void Open()
    {
        base.Open();
        var searches = defaultSearch.Length > MIN_SEARCH_LENGTH;
        Search.Reset(searches ? defaultSearch : "");
        if (searches)
        {
            // GetFriends would do this itself, but a search doesn't. Old rows would otherwise stay
            // until the answer comes.
            StartOver();
            SearchUsers(defaultSearch);
        }
        else
        {
            GetFriends();
        }
    }

    public override void Close()
    {
        base.Close();
        // A default search serves one opening. SetDefaultSearch has to be called again before the
        // next Open that should use it.
        defaultSearch = "";
    }

    public void SetDefaultSearch(string searchString) => defaultSearch = searchString;

    public void GetFriends()
    {
        StartOver();
        // Without a signed-in user nothing is requested, and the empty view shows at once.
        if (KivoRoot.Instance!.kivoidService.IsAuthenticated)
            Loading.During(LoadLists).Done();
        else
            NoFriendsView.SetActive(true);
    }

    public void SearchUsers(string searchTerm)
    {
        // Three characters or fewer leave the page as it is, whether it shows lists or earlier
        // hits.
        if (searchTerm.Length < MIN_SEARCH_LENGTH)
            return;

        Search.ShowButtons();
        Find(searchTerm).Done();
    }

    public void RemoveUser(FriendModel model)
    {
        friends.Remove(model.UserId);
        ShowWhetherAlone();
    }

    public void FriendshipAccepted(FriendRequestElement element)
    {
        requests.Remove(element.UserId);
        // There is no need to ask ShowWhetherAlone here, as the list now holds at least this
        // friend.
        AddFriends([element.Model]);
    }

    public void FriendshipRejected(FriendRequestElement element)
    {
        requests.Remove(element.UserId);
        ShowWhetherAlone();
    }

    /// <summary>The order of the pools is that of the rows.</summary>
    protected override void OnCreated()
    {
        requests = new(RequestTemplate, ListParent);
        friends = new(FriendTemplate, ListParent);
        hits = new(SearchUserTemplate, ListParent);
        Search.Field.TextChanged += SearchUsers;
        // Cancelling a search loads both lists anew, and by raising listing also discards a search
        // still under way.
        Search.Cancelled += GetFriends;
    }

    private async Promise LoadLists()
    {
        var asked = listing;
        // Both requests start before either is awaited, so they run side by side. Each has its own
        // Catch, so if one fails the other list still appears.
        var pending = Service.GetPendingFriends().Then(list => IfWanted(() => requests.Add(list.Items, (row, model) => row.InitWithModel(model, this))))
            .Catch(error => Logger.Error("Failed downloading pending... " + error));
        var accepted = Service.GetFriends().Then(list => IfWanted(() => AddFriends(list?.Items)))
            .Catch(error => Logger.Error("Failed downloading friends... " + error));
        await pending;
        await accepted;
        // Only after both answers is it known whether the user has neither friends nor requests.
        IfWanted(ShowWhetherAlone);

        void IfWanted(Action show)
        {
            // A search doesn't raise listing, so the counter alone would let these lists in among
            // the hits.
            if (IsCurrent(asked) && !showsHits)
                show();
        }
    }

    private async Promise Find(string searchTerm)
    {
        var asked = listing;
        // A failed search leaves the present rows alone. An answer with no hits goes on, clears
        // them and shows NoResultsView.
        if (await Service.GetUserResults(searchTerm).OrNone(_ => { }) is not { } found || !IsCurrent(asked))
            return;

        ClearRows();
        showsHits = true;
        hits.Add(found, (row, model) => row.InitWithModel(model, AddFriendPopup));
        NoResultsView.SetActive(hits.IsEmpty);
    }

    private bool IsCurrent(int asked) => this.IsAlive() && asked == listing;

    private void AddFriends(IEnumerable<FriendModel>? models) => friends.Add(models, (row, model) =>
    {
        row.InitWithModel(model, RemoveFriendPopup);
        // A reused row may still carry the handler from its last friend. Removing it first keeps
        // RemoveUser from running twice for one removal.
        row.OnDelete -= RemoveUser;
        row.OnDelete += RemoveUser;
    });

    private void ShowWhetherAlone() => NoFriendsView.SetActive(friends.IsEmpty && requests.IsEmpty && !showsHits);

    private void StartOver()
    {
        // Raised before anything new is asked: a request sent at 3 finds 4 when it returns, and
        // its answer is ignored.
        listing++;
        showsHits = false;
        ClearRows();
    }

    private void ClearRows()
    {
        requests.Clear();
        friends.Clear();
        hits.Clear();
        NoFriendsView.SetActive(false);
        NoResultsView.SetActive(false);
    }
}
