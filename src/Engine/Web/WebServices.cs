/*
 * Makes the app's Http service reachable as a property of App.
 */
namespace Engine.Web;

public static class WebServices
{
    extension(App app)
    {
        public Http Http => app.Service<Http>();
    }
}
