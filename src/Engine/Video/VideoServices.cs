/*
 * Lets code reach the app's Films service as App.Video.
 */
namespace Engine.Video;

public static class VideoServices
{
    extension(App app)
    {
        public Films Video => app.Service<Films>();
    }
}
