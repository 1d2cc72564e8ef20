/*
 * Maps each kind of bundle to its asset folder and its bundle name, in two frozen tables built
 * once by Catalogue. The lookups take the table as an argument, so a caller has to pick the one
 * that lists the kind: CHARACTER is found in mSubBundleInfo but gives an empty text from
 * mBundleInfo.
 */
using System.Collections.Frozen;

namespace Game.Shell.Bundles;

/// <summary>The catalogue of the game's bundles: what each kind holds and how it is called.</summary>
public static class BundleConstant
{
    /// <summary>
    /// The bundle name can differ from the folder, as with "ui/prefabs" and "uiprefabs". The name
    /// "fonts" is also the one that AssetBundleManager.Release spares, so the two have to agree.
    /// </summary>
    public static readonly FrozenDictionary<BundleType, AssetInfo> mBundleInfo = Catalogue(
        (BundleType.SOUND, "sounds", "sounds"),
        (BundleType.UIPREFAB, "ui/prefabs", "uiprefabs"),
        (BundleType.UIATLAS_UPDATE, "ui/updated_atlas", "uiupdateatlas"),
        (BundleType.BOARD, "boards", "boards"),
        (BundleType.EFFECT, "effects/prefabs", "effects"),
        (BundleType.IMAGE, "images", "images"),
        (BundleType.TILE, "tiles", "tiles"),
        (BundleType.TABLE, "tables", "tables"),
        (BundleType.SUBTITLES, "subtitles", "subtitles"),
        (BundleType.LEVEL, "levels", "levels"),
        (BundleType.FONT, "fonts", "fonts"),
        (BundleType.COMMON, "commons", "commons"));

    public static readonly FrozenDictionary<BundleType, AssetInfo> mSubBundleInfo = Catalogue(
        (BundleType.CHARACTER, "characters", "characters"),
        (BundleType.THEME, "themes", "themes"));

    /// <summary>Empty when the map doesn't know the kind.</summary>
    public static string GetBundleName(IReadOnlyDictionary<BundleType, AssetInfo> map, BundleType kind) =>
        Find(map, kind)?.mBundleName ?? "";

    /// <summary>Empty when the map doesn't know the kind or has no name for it.</summary>
    public static string GetBundlePath(IReadOnlyDictionary<BundleType, AssetInfo> map, BundleType kind) =>
        Find(map, kind)?.mAssetPath ?? "";

    /// <summary>
    /// An entry with an empty bundle name counts as unknown, so its path isn't given out either.
    /// </summary>
    private static AssetInfo? Find(IReadOnlyDictionary<BundleType, AssetInfo> map, BundleType kind) =>
        map.TryGetValue(kind, out AssetInfo? info) && info.mBundleName != "" ? info : null;

    /// <summary>
    /// Puts the asset root before each folder: "boards" becomes "Assets/Datas/boards". A kind
    /// listed twice in one call throws while the class is being initialized.
    /// </summary>
    private static FrozenDictionary<BundleType, AssetInfo> Catalogue(params (BundleType Kind, string Folder, string Name)[] lines) =>
        lines.ToFrozenDictionary(
            line => line.Kind,
            line => new AssetInfo { mAssetPath = AssetBundleManager.ASSET_ROOT + line.Folder, mBundleName = line.Name });
}
