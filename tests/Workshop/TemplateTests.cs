using Game.Tools;
using Workshop;

namespace Tests.Workshop;

public sealed class TemplateTests : AppTest
{
    // Sounds and texts that they name are looked up.
    public TemplateTests() => LoadedGame.LoadTables();

    [Fact]
    public void NothingInThemLeadsNowhere() => Assert.Equal([], WorkshopTemplates.Mount(app)
        .SelectMany(name => app.Service<TemplateLibrary>().Check(name)).Select(problem => $"{problem}"));
}
