/*
 * Sends the typed code to the server and tells the outcome in a toast. OnKeySubmitCoupon runs
 * OnConfirm, which hands the code to WebManager, and the reply comes back to OnCouponUsed. After a
 * success that method empties the field but doesn't close the window, so another code can follow.
 */
namespace Game.Account;

/// <summary>Redeems a coupon code that the player types or pastes.</summary>
[Window(30046)]
public sealed class UICouponPopup : UIClosableWindow
{
    private const int TEXT_NO_CODE = 1000103;

    /// <summary>0 is success. The web client itself shows the codes that concern every call.</summary>
    [TextId]
    private static readonly Dictionary<ResponseError, int> ReplyTexts = new()
    {
        [0] = 1200033,
        [ResponseError.COUPON_UNKNOWN] = 1000104,
        [ResponseError.COUPON_USED] = 1000105,
        [ResponseError.COUPON_EXPIRED] = 1000131,
    };

    [Required]
    public TextInput? mInput;

    private readonly TypedFilter filter = new();

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mInput!.Text = "";
    }

    public void OnChangeCoupon() => filter.Apply(mInput!);

    public void OnPasteClick()
    {
        if (App.Device.Clipboard is { Length: > 0 } text)
            mInput!.Text = text;
    }

    public void OnKeySubmitCoupon()
    {
        OnConfirm();
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
    }

    public void OnConfirm()
    {
        if (mInput!.Text == "")
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_CODE), 1);
        else
            WebManager.Instance.RequestCouponUse(mInput.Text, OnCouponUsed);
    }

    private void OnCouponUsed(RSCallBackData reply)
    {
        // The reply comes later, when the field may be gone, so it is reached through Live.
        if (reply.success)
            mInput.Live?.Text = "";
        // A code that ReplyTexts doesn't hold opens no toast here.
        if (ReplyTexts.TryGetValue((ResponseError)reply.code, out int text))
            UIWindowToast.Open(GameTableManager.GetText(text), 1);
    }
}
