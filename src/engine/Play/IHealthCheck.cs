namespace Toybox;

/// <summary>
/// Health check of a component for automated play. A <see cref="TouchFuzzer"/> reports an error if the component has a problem for longer
/// than a minute.
/// </summary>
public interface IHealthCheck
{
    /// <summary>Description of the component's current problem, such as "cannot be touched", or null if it is healthy.</summary>
    string? Problem { get; }
}
