using Quillmark.Core;

namespace Quillmark.AgeGate;

/// <summary>Registers the app's own age gate as the age gate service.</summary>
public static class AgeGateHandlerFactory
{
    /// <summary>Registers <see cref="AgeGateHandler"/> as the age gate service.</summary>
    /// <param name="objectName">Not used. The handler names its object itself.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAgeGateService>(AgeGateHandler.Instance);
}
