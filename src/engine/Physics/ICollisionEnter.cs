namespace Toybox;

/// <summary>
/// Listener that is called when a collider on this object or physics body starts touching another collider. One of them must be dynamic.
/// </summary>
public interface ICollisionEnter
{
    void OnCollisionEnter(Contact contact);
}
