/*
 * Numbers the days as System.DayOfWeek does, Sunday 0 to Saturday 6.
 */
namespace Shared.Packets;

public enum DayOfWeekType
{
    /// <summary>
    /// A field left unset reads as Sunday, not None, because enums default to 0.
    /// </summary>
    None = -1,
    Sunday,
    Monday,
    Tuesday,
    Wednesday,
    Thursday,
    Friday,
    Saturday,
}
