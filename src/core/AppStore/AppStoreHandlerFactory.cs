using Quillmark.Core;

namespace Quillmark.AppStore;

public static class AppStoreHandlerFactory
{
    /// <param name="objectName">Not used: the handler names its own object.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAppStoreHandler>(AppStoreHandler.Instance);
}
