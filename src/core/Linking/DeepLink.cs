using Quillmark.AgeGate;
using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>A command that somebody outside gives by a link.</summary>
public abstract class DeepLink
{
    protected DeepLinksParameters _params = [];

    public void SetParameters(DeepLinksParameters parameters) => _params = parameters;

    /// <summary>Called once the parameters are set.</summary>
    public virtual void Initialize() { }

    public abstract void Execute();

    /// <summary>Acts if a grown-up has passed the gate.</summary>
    protected static void RunAfterAgeGate(Action action) => ServiceContainer.GetService<IAgeGateService>()?.ShowAgeGate(result =>
    {
        if (result.Equals("success", StringComparison.OrdinalIgnoreCase)) action();
    });
}
