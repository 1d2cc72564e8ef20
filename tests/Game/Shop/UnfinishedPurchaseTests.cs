/*
 * Checks that a payment recorded before the game ended is delivered when it starts again.
 */
using Tests.Game.Account;

namespace Tests.Game.Shop;

/// <summary>The game ended between a payment and what was paid for.</summary>
public sealed class UnfinishedPurchaseTests() : VisitTest(() => Visit.RememberWins(40))
{
    private const int PACK = 950705;

    [Fact]
    public void WhatWasPaidIsInTheBagAtTheNextStart()
    {
        int before = Hammers;
        // The record is written by hand as receipt, product and user, separated by spaces, with 0
        // for no named user.
        ComeBackAfter(TimeSpan.FromMinutes(1), () => LocalPrefs.SetStringFromKey("StoreUnconfirmed", $"receipt {PACK} 0"));
        visit.WaitFor(() => WebManager.Instance.HasAnswers, "the town's answers");
        Assert.Equal(before + 3, Hammers);
    }

    private static int Hammers => InventoryManager.Instance.GeSpecialItemCount((int)GoodsType.ItemToyHammer);
}
