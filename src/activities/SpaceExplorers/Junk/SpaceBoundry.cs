namespace Mobbi.SpaceExplorers;

/// <summary>Trigger zone around the shuttle's cargo bay. Reports when cargo items enter or leave it.</summary>
public sealed class SpaceBoundry : Component, ITriggerEnter, ITriggerExit
{
    readonly HashSet<Cargo> cargoInside = [];

    public event Action<Cargo>? Entered;
    public event Action<Cargo>? Left;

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
