/*
 * Lets code write app.Sound to reach the app's Sound service.
 */
namespace Engine.Sounds;

public static class SoundServices
{
    extension(App app)
    {
        public Sound Sound => app.Service<Sound>();
    }
}
