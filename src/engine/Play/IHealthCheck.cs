namespace Toybox;

/// <summary>
/// Component that can report a temporary problem. A <see cref="TouchFuzzer"/> reports a fault if the problem lasts longer than a minute.
/// </summary>
public interface IHealthCheck
{
    /// <summary>Description of the current problem, such as "cannot be touched", or null.</summary>
    string? Problem { get; }
}
