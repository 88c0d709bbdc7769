namespace Toybox;

/// <summary>
/// Listener that is called when a collider on this object or physics body leaves a trigger, or when another collider leaves its own
/// trigger. Not called if either is disabled.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
