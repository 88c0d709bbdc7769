using Quillmark.AgeGate;
using Quillmark.Core;

namespace Mobbi.Ostrel;

public static class OstrelAgeGateHandlerFactory
{
    /// <param name="objectName">Not used: the handler names its own object.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAgeGateService>(OstrelAgeGateHandler.Instance);
}
