namespace Toybox;

/// <summary>
/// Trigger listener that is called when a collider leaves a trigger. Either of them can be on this object or physics body. Not called if
/// the overlap ends because one of them is disabled.
/// </summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
