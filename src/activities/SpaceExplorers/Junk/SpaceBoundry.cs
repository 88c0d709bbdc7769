namespace Mobbi.SpaceExplorers;

/// <summary>The space around the cargo bay: it tells what goes out of it, and what comes back.</summary>
public sealed class SpaceBoundry : Component, ITriggerEnter, ITriggerExit
{
    readonly HashSet<Cargo> within = [];

    public event Action<Cargo>? Entered, Left;

    public bool Holds(Cargo junk) => within.Contains(junk);

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Get<Cargo>() is { } junk && within.Add(junk)) Entered?.Invoke(junk);
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.Get<Cargo>() is { } junk && within.Remove(junk)) Left?.Invoke(junk);
    }
}
