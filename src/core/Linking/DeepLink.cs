using Quillmark.AgeGate;
using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Base class for commands that are triggered by a deep link.</summary>
public abstract class DeepLink
{
    protected DeepLinksParameters _params = [];

    public void SetParameters(DeepLinksParameters parameters) => _params = parameters;

    /// <summary>Initialises the deep link command. Called after its parameters have been set. Has no effect by default.</summary>
    public virtual void Initialize() { }

    public abstract void Execute();

    /// <summary>Shows the age gate, and runs an action if an adult passes it.</summary>
    protected static void RunAfterAgeGate(Action action) => ServiceContainer.GetService<IAgeGateService>()?.ShowAgeGate(result =>
    {
        if (result.Equals("success", StringComparison.OrdinalIgnoreCase)) action();
    });
}
