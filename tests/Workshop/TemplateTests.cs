using Game.Tools;
using Workshop;

namespace Tests.Workshop;

public sealed class TemplateTests : AppTest
{
    // Sounds and texts that they name are looked up.
    public TemplateTests() => LoadedGame.LoadTables();

    [Fact]
    public void NothingInThemLeadsNowhere()
    {
        // Once any test has checked the content, its rules hold for all templates, and they look into the tables.
        LoadedGame.LoadTables();
        Assert.Equal([], WorkshopTemplates.Mount(app).SelectMany(name => app.Service<TemplateLibrary>().Check(name)).Select(problem => $"{problem}"));
    }
}
