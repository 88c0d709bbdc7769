namespace Toybox;

/// <summary>
/// Listener that is called when a collider of this object or physics body enters a trigger, or when another collider enters a trigger of
/// this object.
/// </summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
