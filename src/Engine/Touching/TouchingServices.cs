/*
 * Lets code write `app.Input` for the service that `app.Service` looks up.
 */
namespace Engine.Touching;

public static class TouchingServices
{
    extension(App app)
    {
        public Input Input => app.Service<Input>();
    }
}
