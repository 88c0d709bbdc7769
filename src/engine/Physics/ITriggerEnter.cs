namespace Toybox;

/// <summary>
/// Listener that is called when a collider enters a trigger. The collider or the trigger must be on this object or physics body.
/// </summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
