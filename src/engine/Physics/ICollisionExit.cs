namespace Toybox;

/// <summary>Hears when two no longer touch; not when a collider is switched off.</summary>
public interface ICollisionExit
{
    void OnCollisionExit(Contact contact);
}
