using Quillmark.Core;

namespace Quillmark.AgeGate;

/// <summary>Registers the app's own <see cref="AgeGateHandler"/> as the age gate service.</summary>
public static class AgeGateHandlerFactory
{
    /// <summary>Registers the age gate service.</summary>
    /// <param name="objectName">Not used. The handler sets the name of its object itself.</param>
    public static void ConstructService(string objectName) => ServiceContainer.AddService<IAgeGateService>(AgeGateHandler.Instance);
}
