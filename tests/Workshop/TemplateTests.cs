using Game.Tools;
using Workshop;

namespace Tests.Workshop;

public sealed class TemplateTests : AppTest
{
    [Fact]
    public void NothingInThemLeadsNowhere()
    {
        // Once anything has checked the content, numbers in templates are looked up in the tables.
        LoadedGame.Prepare();
        Assert.Equal([], WorkshopTemplates.Mount(app).SelectMany(name => app.Service<TemplateLibrary>().Check(name)).Select(problem => $"{problem}"));
    }
}
