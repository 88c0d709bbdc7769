namespace Mobbi;

/// <summary>
/// What somebody has taken for the time being, each with the way to give it back: a marker, a place in a queue, a busy flag.
/// </summary>
public sealed class Reservations
{
    readonly List<(object What, Action GiveBack)> held = [];

    public bool Has(object what) => held.Exists(claim => claim.What.Equals(what));

    /// <summary>What it has already it takes only once.</summary>
    public void Acquire(object what, Action giveBack)
    {
        if (!Has(what)) held.Add((what, giveBack));
    }

    public void Release(object what)
    {
        int at = held.FindIndex(claim => claim.What.Equals(what));
        if (at < 0) return;
        var giveBack = held[at].GiveBack;
        held.RemoveAt(at);
        giveBack();
    }

    /// <summary>The newest first.</summary>
    public void ReleaseAll()
    {
        while (held.Count > 0) Release(held[^1].What);
    }
}
