namespace Game.UI.Windows;

/// <summary>Which buttons a dialog shows. "Edge" is the round one in its corner.</summary>
public enum DialogButtonOptionType
{
    None,
    Edge,
    ButtonOne,
    ButtonTwo,
    ButtonThree,
    EdgeAndButtonOne,
    EdgeAndButtonTwo,
    EdgeAndButtonThree,
}

/// <summary>How a dialog was answered.</summary>
public enum DialogButtonClickType
{
    Confirm,
    Cancel,
    CustomButton,
}
