namespace Tests.Game.Mail;

public sealed class MailTests : AppTest
{
    [Theory]
    [InlineData(0, new long[] { 2, 3, 4, 1 })]
    [InlineData(1, new long[] { 3, 1, 4, 2 })]
    public void LettersLieAsThePlayerWantsThem(int sort, long[] order)
    {
        UserManager user = UserManager.Instance;
        foreach (var (id, arrived, expire, item) in ((long, long, long, int)[])[(1, 100, 30, 5), (2, 300, 50, 5), (3, 200, 10, 5), (4, 200, 30, 4)])
            user.AddMail(new Letter { id = id, arrived = arrived, expire = expire, itemId = item });

        user.MailSort(sort);

        Assert.Equal(order, Enumerable.Range(0, 4).Select(place => user.GetMail(place).id));
        Assert.Equal((0L, 0L), (user.GetMail(9).id, user.GetMail(99L).id));
    }
}
