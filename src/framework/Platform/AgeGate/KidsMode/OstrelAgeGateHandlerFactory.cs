using Quillmark.AgeGate;
using Quillmark.Core;

namespace Mobbi.Ostrel;

/// <summary>Registers the <see cref="OstrelAgeGateHandler"/> as the age gate service.</summary>
public static class OstrelAgeGateHandlerFactory
{
    /// <summary>Registers the age gate service for devices with a kids mode.</summary>
    /// <param name="objectName">Not used. The handler sets the name of its object itself.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAgeGateService>(OstrelAgeGateHandler.Instance);
}
