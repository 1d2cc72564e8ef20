namespace Engine.Texts;

/// <summary>Where the text services are found.</summary>
public static class TextServices
{
    extension(App app)
    {
        public Fonts Fonts => app.Service<Fonts>();
    }
}
