/*
 * Checks what stored settings give back when a key is missing or its text can't be read. It covers
 * LocalPrefs and CryptoLocalPrefs, which keeps its values in the app's preferences as encrypted
 * text.
 */
namespace Tests.Game.Core.Prefs;

public sealed class LocalPrefsTests : AppTest
{
    [Fact]
    public void TheFirstReaderStoresItsDefault()
    {
        Assert.Equal(7, LocalPrefs.GetIntFromKey("a", 7));
        // The first read stored its 7, so the other default no longer matters.
        Assert.Equal(7, LocalPrefs.GetIntFromKey("a", 9));
        Assert.True(LocalPrefs.GetBoolFromKey("b", true));
        Assert.True(LocalPrefs.GetBoolFromKey("b", false));
    }

    [Fact]
    public void ALongNumberIsStoredAsText()
    {
        // Unlike the readers for int and bool, this one doesn't store its default.
        Assert.Equal(5, LocalPrefs.GetLongFromKey("a", 5));
        Assert.False(LocalPrefs.HasKey("a"));

        LocalPrefs.SetLongFromKey("a", -5_000_000_000);
        Assert.Equal("-5000000000", LocalPrefs.GetStringFromKey("a"));
        Assert.Equal(-5_000_000_000, LocalPrefs.GetLongFromKey("a", 5));

        LocalPrefs.SetStringFromKey("a", "12x");
        // The key exists but holds no number: the result is 0, not the default 5.
        Assert.Equal(0, LocalPrefs.GetLongFromKey("a", 5));
    }

    [Fact]
    public void WhoIsLoggedInCannotBeReadFromTheFile()
    {
        CryptoLocalPrefs.SetLong(CryptoLocalPrefs.USER_KEY, 81234);
        // This text isn't ASCII, so the way there and back tests the encoding too.
        CryptoLocalPrefs.SetString(CryptoLocalPrefs.PID, "피드");

        // The stored form must not change: players stay logged in over updates.
        Assert.Equal("GzDcG1v8Ft5Ao6A/iTjx3w==", app.Preferences.Text("USER_KEY"));
        Assert.Equal(81234, CryptoLocalPrefs.GetLong(CryptoLocalPrefs.USER_KEY, 0));
        Assert.Equal("피드", CryptoLocalPrefs.GetString(CryptoLocalPrefs.PID, ""));
    }

    [Fact]
    public void WhatCannotBeDecryptedGivesNoText()
    {
        app.Preferences.Set("a", "no base64!");

        // Where decryption fails, a text comes back as null but a number as its default. A missing
        // text gives its default too.
        Assert.Null(CryptoLocalPrefs.GetString("a", "default"));
        Assert.Equal(3, CryptoLocalPrefs.GetLong("a", 3));
        Assert.Equal("default", CryptoLocalPrefs.GetString("b", "default"));
    }
}
