/*
 * Walks from the lobby's menu to the films, downloads one, takes the reward and ends at the films
 * again.
 */
namespace Ways;

/// <summary>Ways to films.</summary>
public static class StoryWays
{
    [Way]
    public static void Film(Walk walk) => walk.Come(won: 5)
        .Press<UIWindowLobby>("more")
        .Press<UIWindowLobby>("films")
        .Press<UIWindowOva>("touch")
        .Press<UIWindowDialogUpdate>("download")
        .Press<UIRewardSinglePopUp>("thanks")
        .See<UIWindowOva>();
}
