using Server.Store;

namespace Server.Town;

/// <summary>The floors that a player has built, and their furniture.</summary>
[Section("tower")]
public sealed class Tower
{
    private const int BAKERY = 90100;
    private const int GARDEN = 91100;

    /// <summary>The furniture of each floor, the lowest first.</summary>
    public List<int> floors = [BAKERY, GARDEN];

    /// <summary>Repairs of the top floor.</summary>
    public short step;

    /// <summary>Furniture that the player owns.</summary>
    public List<int> themes = [BAKERY, GARDEN];

    /// <summary>Furniture whose gift was received.</summary>
    public List<int> rewards = [];

    /// <summary>Floors whose gift was received, from 1.</summary>
    public List<int> floorRewards = [];

    /// <summary>How many floors are whole, from the lowest on.</summary>
    public int CountWhole(int repairs) => step >= repairs ? floors.Count : floors.Count - 1;

    /// <summary>The furniture that he owns beside that of the beginning.</summary>
    public IEnumerable<int> NewThemes => themes.Where(theme => theme is not (BAKERY or GARDEN));

    /// <summary>False when it was his already.</summary>
    public bool Own(int theme)
    {
        if (themes.Contains(theme))
            return false;
        themes.Add(theme);
        return true;
    }
}
