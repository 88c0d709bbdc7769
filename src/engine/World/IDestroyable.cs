namespace Toybox;

/// <summary>Object that can be destroyed while references to it still exist.</summary>
public interface IDestroyable
{
    bool IsAlive { get; }
}
