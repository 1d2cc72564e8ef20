/*
 * Keeps the list of watched episodes in the user's data and hands it to LocalModeManager at each
 * change; a login replaces the list, a watched film adds to it.
 */
namespace Game.Story.Movies;

/// <summary>Films that the player has watched.</summary>
public static class FilmRecord
{
    extension(UserManager user)
    {
        /// <summary>A reply that tells of none leaves those that are known.</summary>
        public void SetUserOvaPlayed(int[]? indexList) => user.SetUserOvaPlayed(indexList?.ToList() ?? user.Data.mOvaPlayed);

        public void SetUserOvaPlayed(List<int> indexList)
        {
            user.Data.mOvaPlayed = indexList;
            LocalModeManager.Instance.UpdateOVA(indexList);
        }

        public void AddUserOvaPlayed(int index)
        {
            // An episode seen again isn't entered twice.
            if (!user.IsOvaPlay(index))
                user.Data.mOvaPlayed.Add(index);
            // Runs even for a known episode, so LocalModeManager gets the list in either case.
            user.SetUserOvaPlayed(user.Data.mOvaPlayed);
        }

        public bool IsOvaPlay(int index) => user.Data.mOvaPlayed.Contains(index);
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login) => UserManager.Instance.SetUserOvaPlayed(login.ovaPlayed);
}
