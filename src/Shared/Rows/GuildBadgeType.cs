/*
 * Tells two kinds of guild crest apart; an unset one is Basic, value 0.
 */
namespace Shared.Rows;

public enum GuildBadgeType
{
    Basic,
    Premium,
}
