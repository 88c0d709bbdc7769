namespace Toybox;

/// <summary>
/// Listener that is called in each physics step while a collider overlaps a trigger, if one of the two belongs to this object or physics
/// body.
/// </summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
