namespace Shared.Rows;

/// <summary>How often a limit of purchases or adverts is renewed.</summary>
public enum LimitDayType
{
    None,
    Once,
    Day,
    Week,
    Month,
}
