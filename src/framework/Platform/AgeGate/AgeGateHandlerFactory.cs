using Quillmark.Core;

namespace Quillmark.AgeGate;

public static class AgeGateHandlerFactory
{
    /// <param name="objectName">Not used: the handler names its own object.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAgeGateService>(AgeGateHandler.Instance);
}
