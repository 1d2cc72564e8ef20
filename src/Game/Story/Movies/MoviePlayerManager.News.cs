namespace Game.Story.Movies;

// Which episodes are open, and whether one of them waits to be seen.
public sealed partial class MoviePlayerManager
{
    public static bool IsOpen(in OvaTable film) => film.stageLock <= UserManager.Instance.StagesWon;

    /// <summary>Whether the player hasn't seen all the episodes that are open to him.</summary>
    /// <param name="characterIndex">Only those in which this helper plays; 0 for all.</param>
    public static bool IsExistNewOva(int characterIndex) => FindNewOva(characterIndex) != null;

    /// <summary>The latest of them; null when he has seen all.</summary>
    public static OvaTable? FindNewOva(int characterIndex)
    {
        GameTableManager tables = GameTableManager.Instance;
        List<OvaTable> films = (characterIndex == 0 ? tables.GetOvaTables() : tables.GetOvaTables(characterIndex)) ?? [];
        return films.TakeWhile(film => IsOpen(film)).Where(film => !UserManager.Instance.IsOvaPlay(film.index)).Cast<OvaTable?>().LastOrDefault();
    }

    /// <summary>Shows in the lobby whether there is a film to see.</summary>
    public static void RefreshOvaBadgeView() =>
        UIManager.Instance.FindUIWindow<UIWindowLobby>(active: false)?.SetOvaBadgeView(IsExistNewOva(0));
}
