namespace Toybox;

/// <summary>
/// Collision listener that is called in each physics step while a collider on this object or physics body touches another collider, until
/// both are asleep.
/// </summary>
public interface ICollisionStay
{
    void OnCollisionStay(Contact contact);
}
