namespace Toybox;

/// <summary>
/// Listener that is called when a collider stops overlapping a trigger, if one of the two belongs to this object or physics body. Not
/// called if the overlap ends because one of them is disabled.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
