namespace Toybox;

/// <summary>
/// Collision listener that is called when a collider on this object or physics body starts touching another collider. At least one of them
/// must be dynamic.
/// </summary>
public interface ICollisionEnter
{
    void OnCollisionEnter(Contact contact);
}
