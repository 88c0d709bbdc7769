namespace Toybox;

/// <summary>Hears every physics step of what still touches, until both have come to rest.</summary>
public interface ICollisionStay
{
    void OnCollisionStay(Contact contact);
}
