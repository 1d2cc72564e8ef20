/*
 * Steps one of two apps after the other was created or bound, and checks that its condition and
 * its BeforeStep callback still see it as App.Current.
 */
namespace Tests.Engine.Nodes;

/// <summary>Several apps take turns on one thread.</summary>
public class SeveralAppsTests
{
    [Fact]
    public void WhateverAnAppWaitsForIsAskedInIt()
    {
        using App first = App.Headless();
        using App second = App.Headless();
        List<App> asked = [];
        first.BeforeStep(() => asked.Add(App.Current));
        // The condition holds at once, so no step is taken and asked stays empty.
        Assert.True(first.StepUntil(() => App.Current == first, seconds: 0));
        second.Bind();
        first.Step();
        second.Bind();
        first.StepToNext();
        Assert.Equal([first, first], asked);
    }
}
