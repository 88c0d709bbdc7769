namespace Toybox;

/// <summary>What can be gone while others still hold a reference to it.</summary>
public interface IMortal
{
    bool IsAlive { get; }
}
