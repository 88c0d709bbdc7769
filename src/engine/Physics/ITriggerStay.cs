namespace Toybox;

/// <summary>Hears every physics step of what is still inside a trigger.</summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
