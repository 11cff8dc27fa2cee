namespace Halix;

/// <summary>What the lobby has shown already, and what is remembered of projects.</summary>
public static partial class Prefs
{
    public static bool GetIsFirstTimeOpen() => Store.Get("FirstOpen_", true);

    public static void SetIsFirstTimeOpen(bool value) => SetAndSave("FirstOpen_", value);

    public static bool GetIsFirstReturnToLobby() => Store.Get("IsFirstReturnToLobby", true);

    public static void SetIsFirstReturnToLobby(bool value) => Store.Set("IsFirstReturnToLobby", value);

    public static bool GetIsPortalCurtainDown() => Store.Get("PortalCurtain", true);

    public static void SetIsPortalCurtainDown(bool value) => Store.Set("PortalCurtain", value);

    public static bool GetModelUnlocked(ModelType type) => GetFlag("Model_Unlocked_" + type);

    public static void SetModelUnlocked(ModelType type, bool value) => SetFlag("Model_Unlocked_" + type, value);

    public static bool GetHasHighlightedModel(ModelType type) => GetFlag("ModelHighlighted_" + type);

    public static void SetHasHighlightedModel(ModelType type, bool value) => SetFlag("ModelHighlighted_" + type, value);

    public static bool GetRequirementShown(BoxSetType boxSetType) => GetFlag(boxSetType + "_RequirementShown");

    public static void SetRequirementShown(BoxSetType boxSetType, bool value) => SetAndSave(boxSetType + "_RequirementShown", value);

    public static bool GetHasOpenedRecievedActivity(string path) => GetFlag("RecievedActivityOpened_" + path);

    public static void SetHasOpenedRecievedActivity(string path, bool value) => SetFlag("RecievedActivityOpened_" + path, value);

    /// <summary>Who left it when another user came, if it couldn't be read at that moment, and so doesn't name them. Else empty.</summary>
    public static string GetProjectLeftBy(int id) => EntryLine.TextOf(Store.Peek("ProjectLeftBy_" + id) ?? "");

    public static void SetProjectLeftBy(int id, string userId) => Store.Set("ProjectLeftBy_" + id, userId);

    /// <summary>Left by earlier versions, which kept a project's icon here under the path of its folder.</summary>
    public static string GetFreeplayActivityIcon(string activityName) => Store.GetText("FREEPLAY_ICON_" + activityName);
}
