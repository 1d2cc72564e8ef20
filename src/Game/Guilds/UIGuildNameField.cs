namespace Game.Guilds;

/// <summary>Where a guild's name is typed, and what it costs.</summary>
public sealed class UIGuildNameField : Component
{
    internal const int LONGEST_NAME = 15;
    private const int TEXT_NO_NAME = 1021022;
    private const int TEXT_OTHER_WORDS = 1021117;

    [Required]
    public TextInput? mInput;
    public Sprite mPriceIcon = null!;
    public Label mPriceLabel = null!;

    private readonly TypedFilter filter = new(trims: false, isName: true);

    /// <summary>The goods and how many of them.</summary>
    private (int Item, int Count) cost;

    public string Name => mInput!.Text.Trim();

    /// <param name="price">Goods and their number, as the configuration has it; anything else can't be paid.</param>
    public void SetInfo(int[]? price)
    {
        cost = price is [> 0 and var item, var count] ? (item, count) : default;
        mPriceIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(cost.Item)?.icon);
        mPriceLabel.Text = UIUtils.GetCountComma(cost.Count);
        mInput!.Limit = LONGEST_NAME;
        mInput.Text = "";
    }

    public void OnChange() => filter.Apply(mInput!);

    /// <summary>Whether the name can be bought as it stands; else the player is told why not.</summary>
    public bool Check()
    {
        string refusal = Name == "" ? GameTableManager.GetText(TEXT_NO_NAME)
            : GameTableManager.CheckingEmoji(Name) || GameTableManager.CheckingSpecialText(Name) ? GameTableManager.GetText(TEXT_OTHER_WORDS)
            : RefusalOf(Name);
        if (refusal != "")
            UIWindowToast.Open(refusal, 1);
        return refusal == "" && cost.Item > 0 && UIUtils.GoodsCheck(cost.Item, cost.Count, isCheckOnly: false);
    }

    /// <summary>Tells the player which of his words can't stand. True when all can.</summary>
    internal static bool CheckWords(string text)
    {
        if (RefusalOf(text) is not "" and var refusal)
            UIWindowToast.Open(refusal, 1);
        return RefusalOf(text) == "";
    }

    private static string RefusalOf(string text) =>
        GameTableManager.Instance.ContainsFilter(text, out string word) ? $"{GameTableManager.GetText(TEXT_OTHER_WORDS)}({word})" : "";
}
