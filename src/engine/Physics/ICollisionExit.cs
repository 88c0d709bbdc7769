namespace Toybox;

/// <summary>
/// Listener that is called when a collider on this object or physics body stops touching another collider. Not called if either is
/// disabled.
/// </summary>
public interface ICollisionExit
{
    void OnCollisionExit(Contact contact);
}
