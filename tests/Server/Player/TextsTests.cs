/*
 * Checks that no text of FilterTable occurs in lists of harmless words, whatever the case. Each
 * list is searched as one string, so a filter text could also match across a comma and a space.
 */
namespace Tests.Server.Player;

public class TextsTests : TownTest
{
    /// <summary>In each of them hides something that nobody would say.</summary>
    [Theory]
    [InlineData("Yamashita, Scunthorpe, RabbitChan, Slutskaya, Hancock, saltwater, therapist")]
    [InlineData("disputa, computadora, Vergara, MariConesa, enviado, SummerDay, Kike")]
    [InlineData("lồng đèn, cái đĩa, ép buộc, đụng, vai longe, PhucKhang")]
    [InlineData("보지 마, 시발점, 건강간식, 한남충전소, 5개년 계획")]
    [InlineData("パチンコ, ミニガーデン, レンチンポテト, ディスプレイプラン, 聞きちがい, やりまんねん")]
    [InlineData("路口交通, 生日你妈妈, 妈逼我学习, 伪装逼真, 個性交友, 印度支那")]
    public void InnocentWordsPass(string words) =>
        Assert.DoesNotContain(Tables.Rows<FilterTable>(), row => words.Contains(row.text, StringComparison.OrdinalIgnoreCase));
}
