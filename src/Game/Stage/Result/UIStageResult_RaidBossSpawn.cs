namespace Game.Stage.Result;

/// <summary>A boss has turned up, for the whole guild to deal with.</summary>
public sealed class UIStageResult_RaidBossSpawn : Component
{
    private const int SOUND = 1002;
    private const int TEXT_LEVEL = 1002003;

    public UIRaidBossImageHelper? mBossIcon;
    public Label? mNameLabel;
    public Label? mSpeechLabel;

    public void SetInfo(UIGameReultData record)
    {
        Close();
        if (!record.mIsSpawnRaidBoss || GameTableManager.Instance.GetRaidBossTableByBossId(record.mNewBossId) is not { } boss)
            return;
        SoundManager.Instance.PlaySound(SOUND);
        mBossIcon?.SetInfo(boss.bossId);
        mNameLabel.SetText($"{UIUtils.StringFormat(TEXT_LEVEL, record.mNewBossLevel)} {GameTableManager.GetText(boss.name)}");
        mSpeechLabel.SetText(boss.dialogue is { Length: > 0 } words ? GameTableManager.GetText(words.GetRandomItem()) : "");
    }

    public void Pop()
    {
        Node.Active = true;
        mBossIcon?.Shout();
    }

    public void Close() => Node.Active = false;
}
