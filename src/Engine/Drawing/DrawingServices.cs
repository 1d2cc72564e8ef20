/*
 * Lets code write app.Screen or app.Pages for what App.Service returns for that type; nothing is
 * stored here.
 */
namespace Engine.Drawing;

/// <summary>Where the drawing services are found.</summary>
public static class DrawingServices
{
    extension(App app)
    {
        public Screen Screen => app.Service<Screen>();
        public Views Views => app.Service<Views>();
        public DrawOrder DrawOrder => app.Service<DrawOrder>();
        public Pages Pages => app.Service<Pages>();
    }
}
