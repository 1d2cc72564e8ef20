using Game.Tests.Account;
using Game.Tests.Stage;
using Server;
using Tests.Server;

namespace Game.Tests.Mail;

/// <summary>A letter from which the player picks a helper, with a real server behind it.</summary>
public sealed class HelperChoiceTests : IDisposable
{
    private const int CHOICE = 950250;
    private const int MONTH = 31 * 24 * 3600;

    private readonly TownClock clock = new();
    private readonly World world;
    private readonly string folder = Directory.CreateTempSubdirectory("choice-").FullName;

    public HelperChoiceTests() => world = new World(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Time = clock, Log = _ => { } });

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void WhoWasPickedMovesIn()
    {
        using (Visit first = new(world, folder))
            first.GoToLobby();
        clock.Pass(MONTH);
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        visit.Click(WaitFor<UIRewardSinglePopUp>(visit), "thanks");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        UIUtils.CreateMailUI();
        UIWindowMail mail = WaitFor<UIWindowMail>(visit);
        long letter = Enumerable.Range(0, UserManager.Instance.GetMailListCount()).Select(UserManager.Instance.GetMail).Single(it => it.itemId == CHOICE).id;

        mail.OnReceiveItem(letter);
        UIWindowSelectCharacter choice = WaitFor<UIWindowSelectCharacter>(visit);
        visit.App.StepFor(1);
        choice.OnSelectSummons();
        visit.App.StepFor(0.5f);
        Assert.Equal((true, true), (choice.mNoneSelectObject!.Active, choice.mConfirmObjects[1].Active));

        Assert.True(Touch.Click(choice.mCharacterList!.GetItemObject(5)!));
        visit.App.StepFor(0.1f);
        visit.Click(choice, "explain");
        UIWindowDialogSkillInfo skill = WaitFor<UIWindowDialogSkillInfo>(visit);
        visit.App.StepFor(0.5f);
        skill.Close();
        visit.App.StepFor(0.5f);
        visit.Click(choice, "choose");
        UIWindowGachaResult egg = WaitFor<UIWindowGachaResult>(visit);

        Assert.Equal(choice.mSelectCharacterInfo!.mName!.Text, egg.mCharName.Text);
        Assert.Equal(0, UserManager.Instance.GetMail(letter).id);
    }

    private static T WaitFor<T>(Visit visit) where T : UIBaseWindow
    {
        visit.WaitFor(() => StageGame.Open<T>() != null && !UIUtils.IsCurtainDown && !visit.App.Input.Locks.Any, typeof(T).Name);
        return StageGame.Open<T>()!;
    }
}
