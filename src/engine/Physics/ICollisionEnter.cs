namespace Toybox;

/// <summary>Hears when a collider of its object or body begins to touch another. One of the two must move freely.</summary>
public interface ICollisionEnter
{
    void OnCollisionEnter(Contact contact);
}
