namespace Mobbi.SpaceExplorers;

/// <summary>The space around the cargo bay: it tells what goes out of it, and what comes back.</summary>
public sealed class SpaceBoundry : Component, ITriggerEnter, ITriggerExit
{
    readonly HashSet<Cargo> cargoInside = [];

    public event Action<Cargo>? Entered, Left;

    public bool Contains(Cargo junk) => cargoInside.Contains(junk);

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Get<Cargo>() is { } junk && cargoInside.Add(junk)) Entered?.Invoke(junk);
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.Get<Cargo>() is { } junk && cargoInside.Remove(junk)) Left?.Invoke(junk);
    }
}
