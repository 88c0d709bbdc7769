namespace Toybox;

/// <summary>
/// Collision listener that is called when a collider on this object or physics body stops touching another collider. Not called if the
/// contact ends because one of the two colliders is disabled.
/// </summary>
public interface ICollisionExit
{
    void OnCollisionExit(Contact contact);
}
