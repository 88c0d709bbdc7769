namespace Toybox;

/// <summary>Hears when something has left a trigger; not when a collider is switched off inside.</summary>
public interface ITriggerExit
{
    void OnTriggerExit(Collider other);
}
