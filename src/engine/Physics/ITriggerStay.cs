namespace Toybox;

/// <summary>
/// Listener that is called in each physics step while a collider on this object or physics body is inside a trigger, or another collider is
/// inside its own trigger.
/// </summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
