using Workshop;

namespace Tests.Workshop;

public sealed class TemplateTests : AppTest
{
    [Fact]
    public void NothingInThemLeadsNowhere() => Assert.Equal([], WorkshopTemplates.Mount(app)
        .SelectMany(name => app.Service<TemplateLibrary>().Check(name)).Select(problem => $"{problem}"));
}
