namespace Game.Shell;

/// <summary>Gets the content ready behind the loading window.</summary>
public sealed class PatchScene() : GameScene(GameSceneType.PatchScene)
{
    public override IEnumerator<Wait> LoadSceneBegin()
    {
        // The loading window itself comes from these tables.
        yield return Wait.For(StartCoroutine(GameTableManager.Instance.LoadResourcesTables()));
        LocailManager.Instance.LoadResourceFont();
        UIWindowLoading.Show();
        yield return Wait.For(StartCoroutine(base.LoadSceneBegin()));
    }

    public override IEnumerator<Wait> LoadSceneComplete()
    {
        yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
        SoundManager.Instance.PlaySound(SoundManager.mLoginBgm);
        yield return Wait.For(StartCoroutine(GameTableManager.Instance.LoadBundleTables()));
        LocailManager.Instance.LoadFont();
        ChangeLobbyScene();
    }

    private static void ChangeLobbyScene() => GameSceneManager.Instance.ChangeScene(GameSceneType.LobbyScene, LobbyScene.Data());
}
