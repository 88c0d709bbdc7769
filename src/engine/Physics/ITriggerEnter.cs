namespace Toybox;

/// <summary>
/// Listener that is called when a collider on this object or physics body enters a trigger, or when another collider enters its own
/// trigger.
/// </summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
