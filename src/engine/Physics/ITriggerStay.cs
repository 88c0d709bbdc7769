namespace Toybox;

/// <summary>
/// Listener that is called in each physics step while a collider of this object or physics body overlaps a trigger, or another collider
/// overlaps a trigger of this object.
/// </summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
