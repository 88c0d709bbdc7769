using Quillmark.AgeGate;
using Quillmark.Core;

namespace Mobbi.Ostrel;

/// <summary>Registers the PIN entry of the device's kids mode as the age gate service.</summary>
public static class OstrelAgeGateHandlerFactory
{
    /// <summary>Registers <see cref="OstrelAgeGateHandler"/> as the age gate service.</summary>
    /// <param name="objectName">Not used. The handler names its object itself.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAgeGateService>(OstrelAgeGateHandler.Instance);
}
