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
        Assert.Equal((name, 0), (popup.mConfirmNickNameLabel!.Text, told));
        popup.OnConfirm();
        visit.WaitFor(() => told > 0, "the new name");

        Assert.Equal((name, 1, false), (UserManager.Instance.GetUserName(), told, UserManager.Instance.IsNickNameChangeFree()));
    }

    [Fact]
    public void ACouponEmptiesTheFieldOnceItIsRedeemed()
    {
        UICouponPopup popup = UIManager.Instance.OpenModalWindow<UICouponPopup>()!;
        int letters = UserManager.Instance.GetMailTotalCount();

        popup.mInput!.Text = "nonsense";
        popup.OnConfirm();
        visit.App.StepFor(1);
        Assert.Equal("nonsense", popup.mInput.Text);
        popup.mInput.Text = "pundlewick";
        popup.OnConfirm();
        visit.WaitFor(() => popup.mInput.Text == "", "the server's consent");

        Assert.True(UserManager.Instance.GetMailTotalCount() > letters);
    }
}
