/*
 * Numbers the shop's tabs by position for ShopTable.tab, so new ones go last.
 */
namespace Shared.Rows;

public enum ShopTabTalbeType
{
    None,
    Diamond,
    Gold,
    Heart,
    Characters,
    Package,
    PlayPass,
    SpecialOffer,
    SkillItem,
    AdRemove,
}
