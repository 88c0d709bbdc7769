namespace Toybox;

/// <summary>
/// Something that may be out of play for a while, but not for good. A <see cref="TouchFuzzer"/> reports whoever stays so for a minute.
/// </summary>
public interface IHealthCheck
{
    /// <summary>What is the matter with it now, such as "cannot be touched"; none if all is well.</summary>
    string? Problem { get; }
}
