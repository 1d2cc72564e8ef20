/*
 * Runs the content check over a tiny set of files held in memory. Sound has the healthy texts, and
 * Check turns them into bytes through the function it is given, which is where a test slips in its
 * damage. Server files go to ContentCheck apart from the others, and findings that point into C#
 * code are dropped, because this content can't satisfy the whole program. One test breaks a single
 * spot per case, one breaks the encoding, and one proves that the undamaged set gives no findings,
 * on which the others rest.
 */
using System.Text;
using Content;
using Content.Checks;

namespace Tests.Content;

/// <summary>A small content in which all is well, and one slip at a time that breaks it.</summary>
public class ContentCheckTests
{
    /// <summary>The shortest sound that is whole.</summary>
    private const string SILENCE = "OggS\0\u0004\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0";

    /// <summary>
    /// The rows lean on each other. Stage 1 needs map 7, which is levels/7.json; effect 7 names the
    /// template puff, whose emitter needs the sprite crate, and its fxSound 1 leads to the sound
    /// row of click.ogg. The shop's product gems needs its row in store.csv, and text 1 has the
    /// same {0} in both languages. Whoever changes a key or name must change what points to it as
    /// well. The cases below also search these texts for exact pieces, so even a changed comma can
    /// break them.
    /// </summary>
    private static readonly (string Bundle, string Name, string Text)[] Sound =
    [
        ("tiles", "atlas/board.csv", "name,page,x,y,w,h,width,height,left,top,right,bottom,pivotX,pivotY\ncrate,p.png,0,0,1,1,1,1,0,0,0,0,0,0\n"),
        ("effects", "effects/prefabs/puff.prefab", "<template name='puff'>\n<emitter image='crate'/>\n</template>"),
        ("sounds", "sounds/ui/click.ogg", SILENCE),
        ("tables", "tables/sound.csv", "index,soundType,bundleLoad,playCount,volume,name\n1,UI,1,1,1,click.ogg\n"),
        ("tables", "tables/effect.csv", "index,fxResource,lifeTime,be,bundle,poolCount,fxSound,animEvent\n7,puff,0.5,1,1,2,1,\n"),
        ("tables", "tables/stage.csv", "index,recommendSkill,mapId\n1,,{7}\n"),
        ("tables", "tables/skill.csv",
            "index,type,targetMainType,action,efx,targetSubType,inputLockOn,availiable,name,efxDesc,description,chargingCount,targetCount,actionRate,efxRate,efxValue,movie,keyword,icon,skillVideo,targetIcon,bombRangeImg,chargingId,actionId,bombRange,actionValue,targetValue\n1,,RandomBlock,Bomb,,,,,,,,,,,,,,,,,,,,,,,{Obstacle}\n"),
        ("tables", "tables/config_FE.csv", "index,keyword,value\n1,heartMax,5\n"),
        ("tables", "tables/tutorialPage.csv", "index,type,desc,fileName\n1,0,1,{crate}\n"),
        ("tables", "tables/package.csv", "index,content,count,probabilityBtn,shopImg\n1,,,0,\n"),
        ("tables", "tables/uiprefab.csv", "index,bundle,preloadstate,path\n30000,1,0,effects/prefabs/puff\n"),
        ("tables", "tables/widget_switch.csv", "index,lobbyUi,widgetList,prefabName\n1,0,,puff\n"),
        ("levels", "levels/7.json", """{ "width": 2, "height": 1 }"""),
        ("tables", "tables/text_en.csv", "index,text\n1,Hello {0}\n"),
        ("tables", "tables/text_kr.csv", "index,text\n1,안녕 {0}\n"),
        ("tables", "tables/item.csv", "index,show,sortTop,limitType,effect,getAll,invenType,name,desc,limitTime,package,icon\n1,1,0,0,0,1,Goods,1,1,0,0,crate\n"),
        ("tables", "tables/shop.csv",
            "index,limitType,moneyType,tab,onSale,textSynth,limitCount,imgSize,promotionType,getType,itemId,itemCount,bonus,price,itemIndex,sort,promotionValue,cooltime,productId_i,productId_g\n1,None,1,1,1,0,0,100,0,0,1,80,0,1,1,-5,0,0,gems,0\n"),
        (ServerFiles.FOLDER, "store.csv", "product,price,cents\ngems,$0.99,99\n"),
        (ServerFiles.FOLDER, "coupons.csv", "code,item,count,until\nHELLO,1,5,2026-01-31\n"),
        (ServerFiles.FOLDER, "mails.csv", "when,title,item,count,days\nSunday,1,1,5,7\n"),
        (ServerFiles.FOLDER, "event_calendar.csv",
            "name,widget,day,days,param1,param2,onDay,onTime,arrived,rewardItem,rewardQuantity,title,rules,poster\nRUN,2,1,7,0,0,-1,0,0,,,1,1,crate\n"),
        (ContentFiles.BUILT_IN, "settings/game_conf.json", "{\n\"mFpsLog\": false\n}"),
    ];

    /// <summary>
    /// Each case has a file, a piece of its text, what replaces it, and how the finding must go on
    /// after the file's name. The number in brackets is the line: the header of a table is 1, so
    /// its first row is 2, and a row added by the replacement is 3. Findings about a whole file
    /// have no line. Some expected texts stop early, such as "(3): ", and leave the rest of the
    /// message open. In the calendar, RUN lasts from day 1 to 7, so a second one that begins on day
    /// 7 overlaps by one day.
    /// </summary>
    [Theory]
    [InlineData("puff.prefab", "crate", "crates", "(2): Image: there is no sprite 'crates'")]
    [InlineData("puff.prefab", "image", "imagee", "(2): Emitter has no member 'imagee'")]
    [InlineData("puff.prefab", "<emitter", "\n<use template='parts/box'/><emitter", "(3): there is no template 'parts/box'")]
    [InlineData("effect.csv", "7,puff", "7,poof", "(2): fxResource: there is no template 'effects/prefabs/poof'")]
    [InlineData("effect.csv", "2,1,", "2,2,", "(2): fxSound: there is no sound 2")]
    [InlineData("effect.csv", "0.5,", "", "(2): there are 7 cells for 8 columns")]
    [InlineData("effect.csv", "0.5", "o.5", "(2): lifeTime: 'o.5' is no number")]
    [InlineData("effect.csv", "7,puff", "1oo,puff", "(2): index: '1oo' is no whole number")]
    [InlineData("effect.csv", "0.5,1", "0.5,70000", "(2): be: 70000 doesn't lie between -32768 and 32767")]
    [InlineData("effect.csv", "fxSound", "fxSuond", "(1): EffectTable has no column 'fxSuond'")]
    [InlineData("effect.csv", "fxSound", "fxSuond", "(1): the column 'fxSound' is missing")]
    [InlineData("effect.csv", "1,\n", "1,\n7,puff,0.5,1,1,2,1,\n", "(3): another row has the key 7")]
    [InlineData("sound.csv", "UI", "Play", "(2): name: there is no sound 'sounds/play/click.ogg'")]
    [InlineData("sound.csv", "UI", "Ui", "(2): soundType: 'Ui' is no SoundType")]
    [InlineData("sound.csv", "\n1,", "\n3,", ": nothing plays 3, click.ogg")]
    [InlineData("click.ogg", "\0\0\0\0\0", "", ": is broken or breaks off")]
    [InlineData("stage.csv", "{7}", "{8}", "(2): mapId: there is no level 8")]
    [InlineData("stage.csv", "1,,", "1,{Bomb},", "(2): recommendSkill: Bomb is of no use here")]
    [InlineData("config_FE.csv", "heartMax", "haertMax", "(2): there is no setting 'haertMax'")]
    [InlineData("config_FE.csv", "heartMax", "heartInit", "(2): heartInit: nothing reads it")]
    [InlineData("config_FE.csv", "5\n", "5\n2,heartMax,6\n", "(3): another row has the key heartMax")]
    [InlineData("config_FE.csv", "5", "-5", "(2): heartMax: -5 lies below 0")]
    [InlineData("config_FE.csv", "5", "five", "(2): heartMax: 'five' is no whole number")]
    [InlineData("package.csv", "1,,", "1,,\"{2,3}\"", "(2): count has 2 entries, but content 0")]
    [InlineData("skill.csv", "Bomb", "Switch", "(2): action: nothing acts for Switch")]
    [InlineData("skill.csv", "Bomb,,", "Bomb,Efx,", "(2): efxValue: SkillTable has no row 0")]
    [InlineData("skill.csv", "Bomb,,", "Bomb,Efx_Sup,", "(2): efxValue: BlockExplodeRangeData has no row 0")]
    [InlineData("tutorialPage.csv", "crate", "crates", "(2): there is no sprite 'crates'")]
    [InlineData("widget_switch.csv", "puff", "poof", "(2): prefabName: 0 windows are named 'poof'")]
    [InlineData("text_kr.csv", "안녕", "안녕 안녕\\n안녕\\n안녕\\n안녕", "(2): is too long for 3 lines of 780, with letters of 46")]
    [InlineData("7.json", "1 }", """1, "goalposts": [2] }""", ": level 7.json: the board has no cell 2")]
    [InlineData("7.json", "1 }", """1, "tileLayers": { "Center": [{ "index": 5 }] } }""", ": level 7.json: there is no block 5")]
    [InlineData("text_en.csv", "Hello", "\"Hello\" you", "(2): text: a plain quote is left in 'Hello\" you {0}': write “ and ”")]
    [InlineData("text_en.csv", "{0}", "{0}\n2,Only here", "(3): text_kr.csv lacks the text 2")]
    [InlineData("text_kr.csv", "{0}", "{1}", "(2): there is '{1}' to be filled, but '{0}' in text_en.csv")]
    [InlineData("text_kr.csv", "{0}", "{0", "(2): text: a brace stands alone in '안녕 {0'")]
    [InlineData("game_conf.json", "false", "false,", "(3): ")]
    [InlineData("game_conf.json", "mFpsLog", "mFbsLog", "(2): ")]
    [InlineData("shop.csv", "gems", "gem", "(2): productId: the store sells no 'gem'; server/store.csv has its products, and 0 stands for none")]
    [InlineData("coupons.csv", "31\n", "31\nHello,1,5,\n", "(3): another row has the key Hello")]
    [InlineData("coupons.csv", "HELLO", "\u041DELLO", "(2): '\u041D' only looks like an English letter: type it anew")]
    [InlineData("coupons.csv", "1,5", "1,0", "(2): it brings nothing: item and count begin with 1")]
    [InlineData("coupons.csv", "2026-01-31", "31.1.2026", "(2): until: '31.1.2026' is no day such as 2026-01-31")]
    [InlineData("mails.csv", "Sunday", "Sundays", "(2): when: nothing is sent for 'Sundays', but for first day, second day, ")]
    [InlineData("event_calendar.csv", "RUN", "RUNS", "(2): name: there is no event 'RUNS'")]
    [InlineData("event_calendar.csv", "RUN,2", "RUN,3", "(2): widget: 3 is no side of the lobby, but 1 left, 2 right, 0 neither")]
    [InlineData("event_calendar.csv", "RUN", "GOLD", "(2): widget: GOLD opens no window, so no sign is shown; write 0")]
    [InlineData("event_calendar.csv", "crate\n", "crate\nRUN,2,7,3,0,0,-1,0,0,,,1,1,crate\n", "(3): day: RUN runs already on these days")]
    [InlineData("event_calendar.csv", "RUN,2,1,7", "BOMB,2,1,7,0,0,-1,0,0,,,1,1,crate\nBOOSTER,2,7,7",
        "(2): day: BOOSTER runs on some of these days, but who leaves a stage is warned of one of them only")]
    public void TellsWhatIsBrokenAndWhere(string file, string right, string wrong, string problem)
    {
        // Only the named file is damaged; the others are written as they are. The slash before
        // both names makes the file name match as a whole: "/tables/effect.csv" ends with
        // "/effect.csv", but a longer name that merely ends in the same letters would not match.
        var problems = Check(item => $"/{item.Name}".EndsWith($"/{file}", StringComparison.Ordinal)
            ? Encoding.UTF8.GetBytes(Replace(item.Text, right, wrong))
            : Encoding.UTF8.GetBytes(item.Text));

        // It is enough that one finding contains the text, since one slip may cause several: the
        // misspelt column fxSuond is both unknown and leaves fxSound missing, and each has its own
        // case. For stage.csv the finding must name stages.txt, the source that a person would
        // edit.
        Assert.Contains(problems, found => found.Contains($"/{SourceOf(file)}{problem}"));
    }

    /// <summary>
    /// If the healthy set had a finding of its own, a case above could pass without its slip being
    /// noticed. Whoever adds a new rule to the check may have to extend Sound until this passes
    /// again.
    /// </summary>
    [Fact]
    public void FindsNothingWhereNothingIsWrong() => Assert.Empty(Check(item => Encoding.UTF8.GetBytes(item.Text)));

    /// <summary>
    /// Latin-1 writes é as the single byte E9, which in UTF-8 must be followed by two more bytes of
    /// the same letter; here a line break follows. The added row is the third line. The finding
    /// must equal the expected text as a whole, not just contain it.
    /// </summary>
    [Fact]
    public void TextsOfOldProgramsAreNoticed() =>
        Assert.Contains("tables/text_en.csv(3): isn't written in UTF-8", Check(item => item.Name == "tables/text_en.csv"
            ? Encoding.Latin1.GetBytes(item.Text + "2,Café\n")
            : Encoding.UTF8.GetBytes(item.Text)));

    /// <summary>
    /// Swaps the first match only, and leaves later ones alone. An empty replacement removes the
    /// piece: without "0.5," the effect row has 7 cells left for 8 columns.
    /// </summary>
    private static string Replace(string text, string right, string wrong)
    {
        // A case whose piece is no longer in the content fails here with a clear message.
        // Otherwise IndexOf would return -1 and the slicing below would throw.
        Assert.Contains(right, text);
        // Capitals count: "Bomb" in skill.csv passes over bombRangeImg in the header and hits the
        // action in row 2.
        int at = text.IndexOf(right, StringComparison.Ordinal);
        return text[..at] + wrong + text[(at + right.Length)..];
    }

    /// <summary>This one is made by the build.</summary>
    private static string SourceOf(string name) => name.Replace("stage.csv", "stages.txt");

    // The code asks for more than this small content has.
    private static List<string> Check(Func<(string Bundle, string Name, string Text), byte[]> write) =>
    [
        .. ContentCheck.Run(
                [.. Sound.Where(item => item.Bundle != ServerFiles.FOLDER).Select(item => new ContentItem(
                    item.Bundle, ContentFiles.RootOf(item.Bundle) + item.Name, write(item), SourceOf(item.Name)))],
                [.. Sound.Where(item => item.Bundle == ServerFiles.FOLDER).Select(item => new ContentItem(
                    item.Bundle, $"{item.Bundle}/{item.Name}", write(item), $"{item.Bundle}/{item.Name}"))])
            .Select(found => found.ToString()).Where(found => !found.Contains(".cs(") && !found.Contains(".cs:")),
    ];
}
