using Quillmark.Core;

namespace Quillmark.AppStore;

public static class AppStoreHandlerFactory
{
    /// <summary>Registers the app store handler as a service.</summary>
    /// <param name="objectName">Unused. The handler chooses the name of its own object.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAppStoreHandler>(AppStoreHandler.Instance);
}
