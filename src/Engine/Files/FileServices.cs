/*
 * Gives each app its storage and preferences as properties, made through app.Service on first
 * read.
 */
namespace Engine.Files;

public static class FileServices
{
    extension(App app)
    {
        public Storage Storage => app.Service<Storage>();
        public Preferences Preferences => app.Service<Preferences>();
    }
}
