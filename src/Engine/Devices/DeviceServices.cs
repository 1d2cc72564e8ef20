/*
 * Lets code write app.Device for what App.Service returns.
 */
namespace Engine.Devices;

public static class DeviceServices
{
    extension(App app)
    {
        public Device Device => app.Service<Device>();
    }
}
