namespace Mobbi.SpaceExplorers;

/// <summary>The space around the cargo bay: it tells what goes out of it, and what comes back.</summary>
public sealed class SpaceBoundry : Component, ITriggerEnter, ITriggerExit
{
    public event Action<Cargo>? Entered, Left;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Get<Cargo>() is { } junk) Entered?.Invoke(junk);
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.Get<Cargo>() is { } junk) Left?.Invoke(junk);
    }
}
