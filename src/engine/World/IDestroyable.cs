namespace Toybox;

/// <summary>An object that can be destroyed while there are still references to it.</summary>
public interface IDestroyable
{
    bool IsAlive { get; }
}
