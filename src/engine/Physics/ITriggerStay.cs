namespace Toybox;

/// <summary>
/// Trigger listener that is called in each physics step while a collider overlaps a trigger. Either of them can be on this object or
/// physics body.
/// </summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
