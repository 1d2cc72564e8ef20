/*
 * Opens the nickname and coupon popups directly through UIManager, without the way through the
 * options, and checks their dealings with the server. Each test compares what the popup shows with
 * what UserManager holds once the answer is in.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>The small windows behind the options, with a real server behind them.</summary>
public sealed class SupportWindowTests : VisitTest
{
    /// <summary>As much of it can be typed as the town takes.</summary>
    [Theory]
    [InlineData("  Cloverpie ", "Cloverpie")]
    [InlineData("Wilhelmina of the Clock Tower", "Wilhelmina of the Cl")]
    public void ANameIsTypedLookedAtAndChanged(string typed, string name)
    {
        int told = 0;
        UINicknamePopup popup = UIManager.Instance.OpenModalWindow<UINicknamePopup>()!;
        popup.SetChangeNickNameCallBack(() => told++);
        visit.App.StepFor(0.5f);

        popup.mInput!.Text = typed;
        visit.Click(popup, "next");
        // Outer spaces are gone and the long name is cut to 20 characters, "Wilhelmina of the Cl".
        // The callback has not run yet, as "next" only shows the name for confirmation.
        Assert.Equal((name, 0), (popup.mConfirmNickNameLabel!.Text, told));
        popup.OnConfirm();
        visit.WaitFor(() => told > 0, "the new name");

        // One change was reported, and it used up the free one.
        Assert.Equal((name, 1, false), (UserManager.Instance.GetUserName(), told, UserManager.Instance.IsNickNameChangeFree()));
    }

    /// <summary>Nobody has said that it is taken.</summary>
    [Fact]
    public void ANameThatDidNotArriveCanBeSentAgain()
    {
        UINicknamePopup popup = UIManager.Instance.OpenModalWindow<UINicknamePopup>()!;
        visit.App.StepFor(0.5f);
        popup.mInput!.Text = "Cloverpie";
        visit.Click(popup, "next");
        // Cut only after "next", so that it is the confirmed name that fails to arrive.
        visit.IsCut = true;
        popup.OnConfirm();
        visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the news that nobody answers");
        visit.App.StepFor(0.5f);
        Assert.Null(StageGame.Open<UIWindowToast>());

        visit.IsCut = false;
        visit.Click(StageGame.Open<UINetworkErrorPopup>()!, "again");
        visit.App.StepFor(0.5f);
        // The popup has stayed at its confirmation, so "yes" sends the same name without typing it
        // again.
        visit.Click(popup, "yes");
        visit.WaitFor(() => UserManager.Instance.GetUserName() == "Cloverpie", "the new name");
    }

    [Fact]
    public void ACouponEmptiesTheFieldOnceItIsRedeemed()
    {
        UICouponPopup popup = UIManager.Instance.OpenModalWindow<UICouponPopup>()!;
        int letters = UserManager.Instance.GetMailTotalCount();

        popup.mInput!.Text = "nonsense";
        popup.OnConfirm();
        visit.App.StepFor(1);
        // A refused code stays in the field, which is why an empty field can later stand for
        // success.
        Assert.Equal("nonsense", popup.mInput.Text);
        popup.mInput.Text = "pundlewick";
        popup.OnConfirm();
        visit.WaitFor(() => popup.mInput.Text == "", "the server's consent");

        // The reward comes by mail, so the count must have grown.
        Assert.True(UserManager.Instance.GetMailTotalCount() > letters);
    }
}
