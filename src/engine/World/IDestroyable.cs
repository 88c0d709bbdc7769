namespace Toybox;

/// <summary>What can be gone while others still hold a reference to it.</summary>
public interface IDestroyable
{
    bool IsAlive { get; }
}
