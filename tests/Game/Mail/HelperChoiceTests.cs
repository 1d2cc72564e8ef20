/*
 * Follows a letter with a helper to choose, from the mail window through the choice to the egg
 * that shows who was picked. The player has to come back after a long absence first, as that
 * brings the letter.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Mail;

/// <summary>A letter from which the player picks a helper, with a real server behind it.</summary>
public sealed class HelperChoiceTests : VisitTest
{
    private const int CHOICE = 950250;

    [Fact]
    public void WhoWasPickedMovesIn()
    {
        ComeBackAfter(TimeSpan.FromDays(31));
        visit.Click(WaitFor<UIRewardSinglePopUp>(), "thanks");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");
        UIUtils.CreateMailUI();
        UIWindowMail mail = WaitFor<UIWindowMail>();
        // Mail is read by index here but received by id. Single also makes sure that there is
        // exactly one such letter.
        long letter = Enumerable.Range(0, UserManager.Instance.GetMailListCount()).Select(UserManager.Instance.GetMail).Single(it => it.itemId == CHOICE).id;

        mail.OnReceiveItem(letter);
        UIWindowSelectCharacter choice = WaitFor<UIWindowSelectCharacter>();
        // Confirming with nobody picked must show the hint instead of going on.
        choice.OnSelectSummons();
        visit.App.StepFor(0.5f);
        Assert.Equal((true, true), (choice.mNoneSelectObject!.Active, choice.mConfirmObjects[1].Active));

        Assert.True(Touch.Click(choice.mCharacterList!.GetItemObject(5)!));
        visit.Click(choice, "explain");
        WaitFor<UIWindowDialogSkillInfo>().Close();
        visit.App.StepFor(0.5f);
        visit.Click(choice, "choose");
        UIWindowGachaResult egg = WaitFor<UIWindowGachaResult>();

        Assert.Equal(choice.mSelectCharacterInfo!.mName!.Text, egg.mCharName.Text);
        // An id that is no longer there yields a mail with id 0, so this shows that the letter is
        // used up.
        Assert.Equal(0, UserManager.Instance.GetMail(letter).id);
    }

    /// <summary>Whoever thanks a whole floor sends it by post.</summary>
    [Fact]
    public void AGiftThatComesByLetterSaysSo()
    {
        // The byMail mark brings up the mailbox label.
        UIUtils.ShowRewardPopup([new RewardItem { itemId = CHOICE, quantity = 1, byMail = 1 }]);
        Assert.Equal(GameTableManager.GetText(1003005), WaitFor<UIRewardSinglePopUp>().mLabelMailBox!.Text);
    }
}
