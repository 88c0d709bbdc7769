namespace Toybox;

/// <summary>Hears when something comes into a trigger of its object or body, or when its own colliders come into a trigger.</summary>
public interface ITriggerEnter
{
    void OnTriggerEnter(Collider other);
}
