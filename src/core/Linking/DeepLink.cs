using Quillmark.AgeGate;
using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Base class for commands triggered by a deep link, such as opening a web page.</summary>
public abstract class DeepLink
{
    protected DeepLinksParameters _params = [];

    public void SetParameters(DeepLinksParameters parameters) => _params = parameters;

    /// <summary>Called after the parameters of the deep link command have been set. Does nothing by default.</summary>
    public virtual void Initialize() { }

    public abstract void Execute();

    /// <summary>Shows the age gate, and runs an action only if an adult passes it.</summary>
    protected static void RunAfterAgeGate(Action action) => ServiceContainer.GetService<IAgeGateService>()?.ShowAgeGate(result =>
    {
        if (result.Equals("success", StringComparison.OrdinalIgnoreCase)) action();
    });
}
