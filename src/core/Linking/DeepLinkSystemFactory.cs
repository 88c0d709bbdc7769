using Quillmark.Core;

namespace Quillmark.Linking;

public static class DeepLinkSystemFactory
{
    /// <param name="objectName">Not used: the system names its own object.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IDeepLinkSystem>(DeepLinkSystem.Instance);
}
