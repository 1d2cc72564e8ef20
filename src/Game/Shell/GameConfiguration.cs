namespace Game.Shell;

/// <summary>
/// How this build behaves and where its servers are, from the asset "game_conf". What the server tells about
/// itself at the start is kept here too.
/// </summary>
public sealed class GameConfiguration
{
    public const string HOME = DomainInfo.HOME;

    private const string ASSET = "settings/game_conf";
    private const string PLATFORM = "aos";
    private const string VERSION_FILE = "version.txt";
    private const string IMAGES = "img";

    public DomainType mConnectDomainType;
    public string mServerInfoURL = "";
    public string mVideoURL = HOME + "/content/films";
    public bool mFpsLog = true;

    /// <summary>Pictures a second; -1 leaves it to the display.</summary>
    public int mFrameRate = -1;

    /// <summary>Whether the game goes on while another window is in use.</summary>
    public bool mRunInBackground = true;

    /// <summary>Nothing reads it: the busy sign always comes after a second.</summary>
    public int mIndicatorSec = 3;
    public int mTimeOutSec = 10;
    public string mSubtitlesPath = "";
    public string mSubtitlesOpening = "";

    /// <summary>The store page with reviews and new versions; empty where no store has the game.</summary>
    public string mGoogleStoreURL = "";
    public string mAPPStoreURL = "";

    /// <summary>Where released versions ask for their server, and where all others do.</summary>
    public string mServerInfoBase = HOME;
    public string mServerInfoBaseDev = HOME;
    public string mImageURL = HOME + "/content/img/";

    public DomainInfo? mDomainInfo;

    /// <summary>Where the content of the running version lies; empty until the server named it.</summary>
    public string mResource = "";

    /// <summary>Whether a store examines the running version, which then hides what stores don't like.</summary>
    public bool mAppReview = true;

    /// <summary>Seconds, as the server wants it; 0 when it doesn't say.</summary>
    public int mWebRequestTimeOut;

    public static string AppVersion { get; } = typeof(GameConfiguration).Assembly.GetName().Version!.ToString(fieldCount: 3);

    /// <summary>The domain, also before the game has read its configuration.</summary>
    public static DomainType DomainType_Static => Load()?.mConnectDomainType ?? DomainType.Dev;

    /// <summary>Whether real players use this build; only then are events counted.</summary>
    public static bool IsProductionEnv => DomainType_Static is DomainType.Production or DomainType.Beta;

    public DomainType DomainType => mConnectDomainType;
    public string VideoURL => mVideoURL;
    public int IndicatorSec => mIndicatorSec;
    public int TimeOutSec => mTimeOutSec;
    public string[] SubtitlesPath => mSubtitlesPath.Split(',');
    public string SubtitlesOpening => mSubtitlesOpening;
    public string GoogleStoreURL => mGoogleStoreURL;
    public string APPStoreURL => mAPPStoreURL;
    public bool FPSLog => mFpsLog;
    public DomainInfo? DomainInfo => mDomainInfo;
    public string HostURL => mDomainInfo?.service ?? "";
    public string PatchURL => mResource;

    public string ServerInfoURL
    {
        get
        {
            bool isLive = mConnectDomainType is DomainType.Production or DomainType.Beta;
            return $"{(isLive ? mServerInfoBase : mServerInfoBaseDev)}/{GetServerInfoDomainType()}";
        }
    }

    public static GameConfiguration? Load() => FileUtils.LoadJsonResource<GameConfiguration>(ASSET);

    public void Initialize()
    {
        App.Current.Screen.FrameRate = mFrameRate;
        App.Current.Screen.RunInBackground = mRunInBackground;
        mServerInfoURL = ServerInfoURL;
    }

    public string GetServerInfoDomainType() => mConnectDomainType switch
    {
        DomainType.Alpha => "alpha",
        DomainType.Beta => "beta",
        DomainType.Qa => "qa",
        DomainType.Production => "production",
        _ => "develop",
    };

    /// <summary>Takes over what the server tells. False when it doesn't know the running version.</summary>
    public bool SetDomainAndVesionCheck(DomainInfo? info) => SetDomainAndVesionCheck(info, AppVersion);

    public bool SetDomainAndVesionCheck(DomainInfo? info, string appVersion)
    {
        mDomainInfo = info;
        var own = info?.versions?.FirstOrDefault(
            it => !it.version.IsNullOrEmpty() && it.version.Trim() == appVersion.Trim());
        if (own == null)
            return false;
        mAppReview = own.isReview == 1;
        mResource = own.resource;
        return true;
    }

    public string GetPatchPlatformUrl() => mResource.IsNullOrEmpty() ? "" : Join(mResource, PLATFORM) + "/";
    public string GetPatchVersionUrl() => Join(GetPatchPlatformUrl(), VERSION_FILE);
    public string GetAssetManifestUrl() => Join(GetPatchPlatformUrl(), "Android");

    /// <summary>Where a kind of shared content lies; empty until the server knows the running version.</summary>
    public string GetResourcePatchUrl(string path)
    {
        if (mDomainInfo == null || mResource.IsNullOrEmpty())
            return "";
        return path == IMAGES ? mImageURL : Join(mDomainInfo.resource, path) + "/";
    }

    public string GetVideoUrl(string version) => Join(Join(GetResourcePatchUrl("video"), version), VERSION_FILE);

    public string GetVersionTitle() => $"V{AppVersion} ({mConnectDomainType.ToString().ToUpperInvariant()})";

    public void Copy(GameConfiguration config)
    {
        mDomainInfo = config.mDomainInfo;
        mConnectDomainType = config.mConnectDomainType;
    }

    private static string Join(string address, string part) =>
        address == "" || address.EndsWith('/') ? address + part : $"{address}/{part}";
}
