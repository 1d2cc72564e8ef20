using System.Reflection;
using Game.Core.Paths;
using Game.Locale;
using Game.Sounds;
using Game.Stage.Ready;
using Game.Stage.Skills;
using Game.Tables;
using Game.UI;
using Server.Account;
using Server.Contents;
using Server.Events;
using Server.Lobby;
using Server.Mail;
using Server.Player;
using Server.Shop;
using Server.Story;

namespace Content.Checks;

/// <summary>What is wrong with a row although each of its cells is right.</summary>
internal static class RowCheck
{
    public static IEnumerable<string> FindFaults(object row)
    {
        foreach (FieldInfo field in row.GetType().GetFields())
        {
            if (field.GetCustomAttribute<AsManyAsAttribute>() is { } pair && Count(row, field.Name) is var own
                && Count(row, pair.List) is var other && own != other)
                yield return $"{field.Name} has {own} entries, but {pair.List} {other}";
        }
        if (FindFault(row) is { } fault)
            yield return fault;
    }

    private static string? FindFault(object row) => row switch
    {
        IFaulty { Fault: { } fault } => fault,
        ConfigurationData setting => SettingsCheck.FindFault(setting),
        SoundInfoData sound => App.Current.Assets.Has(SoundManager.ClipPath(sound)) ? null : $"name: there is no sound '{SoundManager.ClipPath(sound)}'",
        TextTable text => LanguageCheck.FindFault(text.text),
        ResourceTextTable text => LanguageCheck.FindFault(text.text),
        TutorialStepTable step => step.type switch
        {
            1 => Tables.GetStoryGroupTable(step.dialogue) == null ? $"dialogue: story.csv has no group {step.dialogue}" : null,
            2 => Missing<TutorialStoryTable>("dialogue", step.dialogue),
            3 => Missing<TutorialPageTable>("dialogue", step.dialogue),
            _ => $"type: there is no kind {step.type}",
        },
        SkillTable skill when !SkillAction.IsKnown(skill.action) => $"action: nothing acts for {skill.action}",
        SkillTable skill when EffectFault(skill) is { } fault => fault,
        SkillTable { skillVideo: { Length: > 0 } clip } => ClipFault("skillVideo", clip),
        TutorialPageTable page => (page.fileName ?? []).Select(file => PageFault(page, file)).FirstOrDefault(fault => fault != null),
        TutorialStoryTable bubble => (bubble.emotion ?? []).FirstOrDefault(face => !Enum.IsDefined((Emotion)face)) is not 0 and var face
            ? $"emotion: there is no face {face}" : null,
        CharacterTable { story: not "" } somebody => FigureFault(somebody.standPath),
        OvaTable film => FilmFault(film),
        GoodsShowWidgetTable bar => BarFault(bar.prefabName),
        EventPlan plan when EventFault(plan) is { } fault => fault,
        EventPlan { name: nameof(LimitedEvent.GOLDENPIGGY) } piggy => PiggyFault(piggy),
        EventPlan { name: nameof(LimitedEvent.FLORIST) or nameof(LimitedEvent.WAFFLE) } plan => Missing<EventBlockCollectTable>("param1", plan.param1),
        EventPlan { name: nameof(LimitedEvent.PROBUP) } plan => Missing<CharacterTable>("param1", plan.param1),
        BannerPlan banner when !Leads(banner.shortcut) =>
            $"shortcut: no window is called '{banner.shortcut}', but {string.Join(", ", Enum.GetNames<Shortcuts>().Where(Leads))}",
        Coupon coupon => GiftFault(coupon.item, coupon.count),
        FilmGift gift => GiftFault(gift.item, gift.count),
        StartGift gift => GiftFault(gift.item, gift.count),
        LetterPlan letter => LetterFault(letter),
        ShopTable sold => !Enum.IsDefined((ShopTabTalbeType)sold.tab) ? $"tab: the shop has no tab {sold.tab}"
            : GiftFault(sold.itemId, sold.itemCount) ?? ProductFault(sold.productId_i) ?? ProductFault(sold.productId_g),
        StageTableBase { starScore: { } scores } when !scores.SequenceEqual(scores.Order().Distinct()) =>
            "starScore: each star wants more points than the one before; stages/stars.csv has those of the main road",
        HardStageTable hard => HardFault(hard),
        StageMapTable map => CrownFault(map),
        SpecialStageTable guest => LimitFault(guest) ?? GuestFault(guest),
        MissionStageTable errand => LimitFault(errand),
        NormalStageTable stage when stage.index > Tables.GetMaxStageIndex(long.MaxValue) =>
            $"nobody gets to stage {stage.index}: mainStageRange in config_BE.csv and stage_schedule.csv say where the road ends",
        NormalStageTable stage when !Tables.ContainsKey<HardStageTable>(stage.index) =>
            $"stage_hard.csv has no row {stage.index}, where players go on who have won all stages",
        FloorTable floor => Enumerable.Range(1, Tables.ContentsConf?.maxStep ?? 0).FirstOrDefault(step => !Tables.GetFloorStepTable(floor.index, step, out _))
            is not 0 and var missing ? $"floor_step.csv lacks its step {missing}" : null,
        QuestBaseTable { target: not 0 } quest => quest.targetType switch
        {
            1 => Missing<CharacterTable>("target", quest.target),
            2 => Missing<BlockData>("target", quest.target),
            3 => Missing<ItemTable>("target", quest.target),
            4 => Missing<OvaTable>("target", quest.target),
            5 => Missing<NormalStageTable>("target", quest.target),
            6 => Missing<FloorTable>("target", quest.target),
            _ => null,
        },
        _ => null,
    };

    private static GameTableManager Tables => GameTableManager.Instance;

    private static string? Missing<T>(string field, int key) =>
        Tables.ContainsKey<T>(key) ? null : $"{field}: {typeof(T).Name} has no row {key}";

    private static string? PageFault(in TutorialPageTable page, string file) =>
        page.type == 1 ? ClipFault("fileName", file) : SpriteNameAttribute.Problem(file);

    private static string? ClipFault(string field, string file) =>
        App.Current.Assets.Has($"{ResourceUtils.BUILT_VIDEO_DIR}/{file}") ? null : $"{field}: there is no film '{file}'";

    private static string? EffectFault(in SkillTable skill) => skill.efx switch
    {
        SkillEfxType.Efx => Missing<SkillTable>("efxValue", skill.efxValue),
        SkillEfxType.Efx_Sup when skill.action == SkillActionType.Bomb => Missing<BlockExplodeRangeData>("efxValue", skill.efxValue),
        SkillEfxType.Efx_Sup => Missing<SkillValueTable>("efxValue", skill.efxValue),
        _ => null,
    };

    /// <summary>Whoever plays in scenes has at least a body and a face.</summary>
    private static string? FigureFault(string drawing) =>
        SpriteNameAttribute.Problem($"{drawing}_torso") ?? SpriteNameAttribute.Problem($"{drawing}_brows");

    /// <summary>The bar goes by names alone. A second window of that name would get goods that aren't meant for it.</summary>
    private static string? BarFault(string window)
    {
        int named = Tables.Rows<UIPrefabTable>().Count(row => Path.GetFileName(row.path) == window);
        return named == 1 ? null : $"prefabName: {named} windows are named '{window}'";
    }

    private static string? FilmFault(in OvaTable film)
    {
        string subtitles = film.subtitles;
        IEnumerable<string> files = (film.kr ?? []).Concat(film.jp ?? []).Select(file => $"{ServerFiles.FOLDER}/films/{file}")
            .Concat(LocailManager.Codes.Select(language => ResourceUtils.GetSubtitlesDataPath($"{language}/{subtitles}")));
        return files.FirstOrDefault(file => !App.Current.Assets.Has(file)) is { } missing ? $"there is no {missing}" : null;
    }

    private static string? GiftFault(int item, int count) => item == 0 || count == 0 ? "it brings nothing: item and count begin with 1" : null;

    private static string? LetterFault(LetterPlan letter)
    {
        string[] moments = [.. Letters.Moments(Tables.MaxFloor)];
        return !moments.Contains(letter.when) ? $"when: nothing is sent for '{letter.when}', but for {string.Join(", ", moments)}"
            : letter.title == 0 ? "title: it says nothing"
            : letter.days == 0 ? "days: it lapses before anybody reads it"
            : GiftFault(letter.item, letter.count);
    }

    private static string? EventFault(EventPlan plan)
    {
        if (plan.widget > 0 && !Leads(plan.name))
            return $"widget: {plan.name} opens no window, so no sign is shown; write 0";
        string[] meanwhile = [.. Own<EventPlan>().Where(other => other.day < plan.day + plan.days && plan.day < other.day + other.days).Select(other => other.name)];
        if (meanwhile.Count(name => name == plan.name) > 1)
            return $"day: {plan.name} runs already on these days";
        return EventPlan.NeverTogether.Where(pair => plan.name == $"{pair.One}" && meanwhile.Contains($"{pair.Other}"))
            .Select(pair => $"day: {pair.Other} runs on some of these days, but {pair.Why}").FirstOrDefault();
    }

    private static bool Leads(string shortcut) => Enum.TryParse(shortcut, out Shortcuts way) && UIUtils.HasShortcut(way);

    private static string? ProductFault(string id) => id == "0" || Own<StoreProduct>().Any(product => product.product == id) ? null
        : $"productId: the store sells no '{id}'; server/store.csv has its products, and 0 stands for none";

    /// <summary>All rows of a table that only the server reads.</summary>
    private static IEnumerable<T> Own<T>() where T : IWorldRow =>
        App.Current.Assets.TextOrNone($"{ServerFiles.FOLDER}/{T.File}") is { } text
            ? CsvTable.ReadRows<T>(new StringReader(text), T.File, _ => { }).Select(it => it.row) : [];

    /// <summary>What the piggy shows is paid out by the shop.</summary>
    private static string? PiggyFault(EventPlan piggy)
    {
        int shown = piggy.param1 * piggy.param2;
        long paid = (piggy.rewardItem ?? []).Sum(item => Tables.FindNullableData<PackageTable>(item)?.count?.Sum() ?? 0);
        return shown == paid ? null : $"param1 and param2 make {shown}, but the shop gives {paid}";
    }

    /// <summary>Whoever redraws a stage and gives it fewer moves thinks of the main road first.</summary>
    private static string? HardFault(HardStageTable hard) =>
        Tables.FindData<NormalStageTable>(hard.index, out NormalStageTable? normal) && normal.limitValue <= hard.limitValue
            ? $"limitValue: {hard.limitValue} isn't fewer than the {normal.limitValue} of the normal stage" : null;

    /// <summary>Errands and star guests play a stage just as the road has it.</summary>
    private static string? LimitFault(StageTableBase stage) =>
        Tables.FindData<NormalStageTable>(stage.stage, out NormalStageTable? normal) && normal.limitValue != stage.limitValue
            ? $"limitValue: {stage.limitValue} isn't the {normal.limitValue} of the normal stage" : null;

    /// <summary>A star guest whose skill nothing fills only looks on.</summary>
    private static string? GuestFault(SpecialStageTable guest)
    {
        if (!Tables.FindData(guest.character, out CharacterTable helper) || !Tables.FindData(helper.skill, out SkillTable skill))
            return null;
        StageBlocks boards = Boards(GameTableManager.GetNullableData<StageMapTable>(guest.stage));
        return !(skill.chargingId ?? []).Any(boards.Colors.Contains) ? $"character: no piece fills the skill of {guest.character}"
            : IsIdle(skill, boards) ? $"character: {guest.character} finds nothing to break" : null;
    }

    /// <summary>Helpers wear a crown where they help, and some do everywhere.</summary>
    private static string? CrownFault(StageMapTable map)
    {
        if (map.recommendSkill is not { Length: > 0 } kinds)
            return null;
        StageBlocks boards = Boards(map);
        return Tables.Rows<SkillTable>().Any(skill => kinds.Contains(skill.action) && boards.Suit(skill))
            ? null : $"recommendSkill: {string.Join(" and ", kinds)} is of no use here; other colours or goals would help";
    }

    private static bool IsIdle(in SkillTable skill, StageBlocks boards) =>
        skill is { targetMainType: SkillTargetType.RandomBlock, targetValue: [nameof(BlockType.Obstacle)] }
        && !boards.Obstacles.Exists(block => Tables.GetBlockData(block) is { IsInReach: true });

    private static StageBlocks Boards(StageMapTable? map)
    {
        StageBlocks boards = new();
        boards.Read(map);
        return boards;
    }

    private static int Count(object row, string field) => (row.GetType().GetField(field)!.GetValue(row) as Array)?.Length ?? 0;
}
