namespace Toybox;

/// <summary>
/// Listener that is called when a collider starts to overlap a trigger, if one of the two belongs to this object or physics body.
/// </summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
