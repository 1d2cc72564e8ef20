/*
 * Lets code reach the Assets service as a property of App.
 */
namespace Engine.Contents;

public static class AssetServices
{
    extension(App app)
    {
        public Assets Assets => app.Service<Assets>();
    }
}
