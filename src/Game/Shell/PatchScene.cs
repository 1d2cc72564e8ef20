/*
 * Runs patching as a chain of routines: LoadSceneComplete starts Patch, which checks, downloads
 * and preloads, begins again after a preload error, and at last loads tables and font and asks for
 * the lobby. Steps started with RunHere end with the scene, and ExitScene also stops the bundle
 * manager's own. Callbacks passed to the steps set local flags, which the routine reads once its
 * wait is over.
 */
namespace Game.Shell;

/// <summary>
/// Between the login and the lobby: gets the content ready behind the loading window, and fetches what is new. Also
/// after a change of the language.
/// </summary>
public sealed class PatchScene() : GameScene(GameSceneType.PatchScene)
{
    private const float FADE_TIME = 0.1f;
    private const int TEXT_NEWS = 100000090;
    private const int TEXT_ERROR = 100000146;
    private const int TEXT_AGAIN = 100000145;
    /// <summary>
    /// A float, so the division keeps fractions: 1,572,864 bytes give 1.5.
    /// </summary>
    private const float MEGABYTE = 1024 * 1024;

    private static AssetBundleManager Bundles => AssetBundleManager.Instance;

    /// <summary>
    /// Not an iterator itself, so the fade and the loading window start at the call, before the
    /// base routine takes its first step.
    /// </summary>
    public override IEnumerator<Wait> EnterScene(StageData? stageData)
    {
        if (UIFade.IsFadeStateEnd(Fade.Out))
            UIFade.FadeIn(FADE_TIME);
        UIWindowLoading.Show();
        return base.EnterScene(stageData);
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        Bundles.Release(unload: true);
        UIEvent.Invoke<EventLangueChange>();
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        SoundManager.Instance.PlaySound(SoundManager.mLoginBgm);
        LogManager.SendOnce("A20_AdCall");
        LogManager.SendOnce("A11_AdCall");
        // Not waited for, so the entry can finish while the patch runs. Should the patch end
        // first, the change to the lobby still waits for the entry.
        RunHere(Patch());
    }

    public override IEnumerator<Wait> ExitScene()
    {
        Bundles.StopAll();
        // Who has left needn't say whether something is to be fetched once more.
        UIManager.Instance.FindUIWindow<UINetworkErrorPopup>(active: true)?.Close();
        UIManager.Instance.RemoveUISubTopLayer();
        return base.ExitScene();
    }

    /// <summary>From the check to the lobby; over again as long as some content can't be opened.</summary>
    private IEnumerator<Wait> Patch()
    {
        using IDisposable hurry = App.Current.Screen.Hurry();
        // Only a preload without an error leaves the loop. A failed download doesn't decide this
        // itself; the preload still runs after it.
        while (true)
        {
            yield return Wait.For(RunHere(Bundles.PatchChecksumProcess()));
            LogManager.SendOnce("A51_Download");
            if (Bundles.BundleVolume > 0)
                yield return Wait.For(RunHere(PatchDownloadProcess()));

            LogManager.SendOnce("A52_LoadingStart");
            // New in each round, so an earlier error can't cause another repeat.
            int? patchError = null;
            yield return Wait.For(RunHere(Bundles.PatchAssetPreloadProcess(onComplete: null, error => patchError = error)));
            if (patchError is not { } text)
                break;
            yield return Wait.For(RunHere(PatchDownloadError(text)));
        }
        UIWindowLoading.ExplainShow(isLabelShow: false);
        LogManager.SendOnce("A53_LoadingEnd");
        UIWindowLoading.PlayAni();
        yield return Wait.For(RunHere(GameTableManager.Instance.LoadBundleTables()));
        LocailManager.Instance.LoadFont();
        // Whatever was paid before the game last ended is handed over now.
        InAppPurchaseManager.Instance.Initialize(initCallBack: null);
        // Must stay last: the change runs ExitScene, which stops this routine with the scene's
        // others.
        ChangeLobbyScene();
    }

    private IEnumerator<Wait> PatchDownloadProcess()
    {
        if (Bundles.IsOnlineMode())
            yield return Wait.For(RunHere(AskToDownload()));
        Bundles.LoadingProgressGroupShow(isDownloading: true);
        DateTime mPatchStartTime = UserManager.Instance.GetCurrentServerDateTime();
        Tell(RQResourceDownloadLogBody.BEGUN, 0);
        bool isPatchCompleted = true;
        // The callback only reports failure, so the flag starts as true. Videos are skipped once
        // the assets have failed.
        yield return Wait.For(RunHere(Bundles.PatchAssetDownloadProcess(_ => isPatchCompleted = false)));
        if (isPatchCompleted)
            yield return Wait.For(RunHere(Bundles.PatchVideoDownloadProcess(_ => isPatchCompleted = false)));
        // Both times come from the server's clock, and the cast drops part seconds: 75.9 is
        // reported as 75.
        TimeSpan passed = UserManager.Instance.GetCurrentServerDateTime() - mPatchStartTime;
        Tell(isPatchCompleted ? RQResourceDownloadLogBody.DONE : RQResourceDownloadLogBody.FAILED, (int)passed.TotalSeconds);
    }

    private static void Tell(short type, int duration) =>
        WebManager.Instance.RequestResourceDownloadLog(type, duration, (long)Bundles.BundleVolume, null);

    /// <summary>Says how large the download is. There is no other way on than its button.</summary>
    private static IEnumerator<Wait> AskToDownload()
    {
        bool isAnswered = false;
        var dialog = UIManager.Instance.OpenModalWindow<UIWindowDialogUpdate>(new UIWindowDialogUpdateData
        {
            mButtonOption = DialogButtonOptionType.ButtonOne,
            mDescriptionTarget = TEXT_NEWS,
            mMbSize = Bundles.BundleVolume / MEGABYTE,
            mVersion = Bundles.CachedAssetsVersion,
            mCallBack = _ => isAnswered = true,
        });
        // Without a window nobody could press the button, so the download then begins unasked
        // instead of waiting forever.
        if (dialog != null)
            yield return Wait.Until(() => isAnswered);
    }

    private static IEnumerator<Wait> PatchDownloadError(int error)
    {
        bool isRead = false;
        // The wait ends with the popup's callback. If no popup opens, one frame passes before
        // Patch tries again, so repeated errors can't hold up the game within a single frame.
        if (UINetworkErrorPopup.Open(TEXT_ERROR, error, TEXT_AGAIN, () => isRead = true) != null)
            yield return Wait.Until(() => isRead);
        else
            yield return Wait.Frame;
    }

    private static void ChangeLobbyScene() => GameSceneManager.Instance.ChangeScene(GameSceneType.LobbyScene, LobbyScene.Data());
}
