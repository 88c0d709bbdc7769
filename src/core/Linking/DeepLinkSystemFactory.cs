using Quillmark.Core;

namespace Quillmark.Linking;

public static class DeepLinkSystemFactory
{
    /// <summary>Registers the deep link system as a service.</summary>
    /// <param name="objectName">Unused. The system chooses the name of its own object.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IDeepLinkSystem>(DeepLinkSystem.Instance);
}
