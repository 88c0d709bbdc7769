namespace Toybox;

/// <summary>
/// Listener that is called when a collider of this object or physics body leaves a trigger, or when another collider leaves a trigger of
/// this object. Not called if either is disabled.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
