/*
 * Keys for the two tables of BundleConstant, in which NONE, SCENE and MAX have no entry.
 */
namespace Game.Shell.Bundles;

public enum BundleType
{
    NONE = 0,
    SCENE = 1,
    SOUND = 2,
    UIPREFAB = 3,
    BOARD = 4,
    EFFECT = 5,
    IMAGE = 6,
    TILE = 7,
    TABLE = 8,
    SUBTITLES = 9,
    LEVEL = 10,
    COMMON = 11,
    FONT = 12,
    CHARACTER = 13,
    THEME = 14,
    UIATLAS_UPDATE = 15,
    MAX = 16,
}
