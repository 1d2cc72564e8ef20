using Game.Tools;
using Workshop;

namespace Tests.Workshop;

public sealed class TemplateTests : AppTest
{
    [Fact]
    public void NothingInThemLeadsNowhere()
    {
        // Numbers are looked up in the tables as soon as any test has asked for that.
        LoadedGame.Prepare();
        Assert.Equal([], WorkshopTemplates.Mount(app).SelectMany(name => app.Service<TemplateLibrary>().Check(name)).Select(problem => $"{problem}"));
    }
}
