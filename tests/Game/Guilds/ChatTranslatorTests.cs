using Tests.Game.Account;

namespace Tests.Game.Guilds;

/// <summary>What others wrote, for somebody who speaks Vietnamese, with a real town that translates.</summary>
public sealed class ChatTranslatorTests() : VisitTest(() => LocailManager.Instance.ChangeLanguage(LanguageType.Vietnamese, isSetPrefs: true))
{
    private readonly List<string> told = [];

    [Fact]
    public void WhatWasTranslatedOnceIsKnownUntilTheLanguageChanges()
    {
        ChatTranslator translator = Open();
        foreach (string line in new[] { "Good night!", "Nobody has ever said this.", "", "Bye!", "Thank you!", "Hello!" })
            translator.Translate(line, told.Add);
        visit.App.StepFor(1);
        Assert.Equal(["Ngủ ngon!", "Tạm biệt!", "Cảm ơn!", "Xin chào!"], told);
        translator.Save();

        visit.IsCut = true;
        Open().Translate("Good night!", told.Add);
        Assert.Equal("Ngủ ngon!", told[^1]);

        LocailManager.Instance.ChangeLanguage(LanguageType.Korean);
        told.Clear();
        Open().Translate("Good night!", told.Add);
        visit.App.StepFor(1);
        Assert.Empty(told);
    }

    private ChatTranslator Open()
    {
        ChatTranslator translator = new Node("translator", visit.App.Root).Add<ChatTranslator>();
        translator.Load();
        return translator;
    }
}
