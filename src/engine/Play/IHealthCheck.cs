namespace Toybox;

/// <summary>
/// Component that can report a problem, which may be temporary. A <see cref="TouchFuzzer"/> reports an error if the problem lasts longer
/// than a minute.
/// </summary>
public interface IHealthCheck
{
    /// <summary>Description of the current problem, such as "cannot be touched", or null.</summary>
    string? Problem { get; }
}
