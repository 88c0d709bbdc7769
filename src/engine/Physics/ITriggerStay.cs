namespace Toybox;

/// <summary>
/// Listener that is called in each physics step while a collider overlaps a trigger. The collider or the trigger must be on this object or
/// physics body.
/// </summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
