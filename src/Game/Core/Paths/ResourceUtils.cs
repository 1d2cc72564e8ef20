namespace Game.Core.Paths;

/// <summary>Where the game's content lies, and how its paths are put together.</summary>
public static class ResourceUtils
{
    public const string ROOT_DIR = "Assets";
    public const string DATA_DIR = "Datas";
    public const string ROOT_DATA_DIR = "Assets/Datas";
    public const string RESOURCES_DIR = "Resources";
    public const string SCENE_DIR = "scenes";
    public const string LEVEL_DIR = "levels";
    public const string IMAGE_DIR = "images";
    public const string SOUND_DIR = "sounds";
    public const string SPRITE_DIR = "sprites";
    public const string TABLE_DIR = "tables";
    public const string FONT_DIR = "fonts";
    public const string COMMON_DIR = "commons";
    public const string VIDEO_DIR = "video";
    public const string TEXTURE_DIR = "texture";
    public const string SUBTITLE_DIR = "subtitles";
    public const string CHARACTER_DIR = "characters";
    public const string THEME_DIR = "themes";
    public const string BOARD_DIR = "boards";
    public const string BUILT_ASSETS_DIR = "assetbundles";
    public const string UI_UPDATE_ATLAS_DIR = "ui/updated_atlas";
    public const string UI_PREFABS_DIR = "ui/prefabs";
    public const string UI_PREFABS_STAGE_DIR = "ui/prefabs/stage";
    public const string CHARACTER_STORY_DIR = "ui/prefabs/characters/story";
    public const string ALRAM_BOSS_DIR = "ui/prefabs/characters/boss_warning";
    public const string EFFECT_PREFABS_DIR = "effects/prefabs";
    public const string TILE_DIR = "tiles";
    public const string TILE_PREFABS = "tiles/prefabs";
    public const string TILE_IMAGE = "tiles/sprites";
    public const string BUILT_VIDEO_DIR = "videoclips";

    /// <summary>Below what came with the game. Nothing is written there once the game is installed.</summary>
    public static string ToRootPath(string path) => Join(App.Current.Storage.Packaged, path);

    public static string ToStreamingAssetsPath(string path) => ToRootPath(path);

    /// <summary>Below the folder that keeps saved games and downloads.</summary>
    public static string ToCacheAssetsPath(string path) => Join(App.Current.Storage.Persistent, path);

    public static string GetDataPath() => ToRootPath(DATA_DIR);
    public static string ToDataPath(string path) => Join(GetDataPath(), path);
    public static string GetResPath() => ToRootPath(RESOURCES_DIR);
    public static string ToResPath(string path) => Join(GetResPath(), path);

    public static string GetTableDataPath(string? fileName) => $"{TABLE_DIR}/{fileName}";
    public static string GetSubtitlesDataPath(string? fileName) => $"{SUBTITLE_DIR}/{fileName}";
    public static string GetLevelDataPath(string? fileName) => $"{LEVEL_DIR}/{fileName}";

    private static string Join(string root, string path) => path.IsNullOrEmpty() ? root : $"{root}/{path}";
}
