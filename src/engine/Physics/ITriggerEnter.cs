namespace Toybox;

/// <summary>
/// Trigger listener that is called when a collider enters a trigger. Either of them can be on this object or physics body.
/// </summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
