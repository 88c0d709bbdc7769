using Mobbi.Tottle;

namespace Mobbi;

/// <summary>
/// Watches over all who stand about in a place. Where one hides another, whoever came later steps aside, unless he is busy there. Where the
/// scene has put people, they stay, also when they have come back there. Who shall make way already as somebody walks into him also needs a
/// <see cref="TottleCollisionHandler"/>. Whoever a change of the window leaves outside is called back: see <see cref="OffscreenRecovery"/>.
/// </summary>
public sealed class CrowdAvoidance : Component
{
    /// <summary>Units by which somebody has gone elsewhere, and has not only shifted his weight.</summary>
    const float Step = .05f;

    /// <summary>Whoever is so near to where he belongs stands there.</summary>
    const float HomeTolerance = .4f;

    /// <summary>Seconds after which somebody who is busy there will not go by himself.</summary>
    const float BusyTimeout = 5;

    static readonly Wait pause = Wait.Seconds(.5f);

    // Where the scene has put everybody, where he was at the last look, and when he came there. Whoever is at home has always been there.
    Dictionary<IRepositionable, (Vector3 Home, Vector3 Place, double Since)> people = [];

    protected override void OnCreated() => this.Add<OffscreenRecovery>();

    protected override void OnStarted() => Run(MonitorCrowd());

    IEnumerator<Wait> MonitorCrowd()
    {
        while (true)
        {
            yield return pause;
            if (!Object.Scene.IsOnScreen) continue;
            UpdatePositions();
            foreach (var repositionable in people.Keys)
            {
                if (!IsInTheWay(repositionable)) continue;
                Run(FreeSpaceSearch.Find(repositionable));
                // One after the other, or two would choose the same place.
                yield return pause;
            }
        }
    }

    void UpdatePositions()
    {
        var last = people;
        people = [];
        foreach (var repositionable in Object.Scene.FindAll<IRepositionable>())
        {
            var position = repositionable.Transform.Position;
            var (home, previous, since) = last.GetValueOrDefault(repositionable, (position, position, 0));
            if (Vector3.Distance(home, position) < HomeTolerance) since = 0;
            else if (Vector3.Distance(previous, position) > Step) since = Time.Now;
            else position = previous;
            people[repositionable] = (home, position, since);
        }
    }

    bool IsInTheWay(IRepositionable repositionable)
    {
        double since = people[repositionable].Since;
        return since > 0 && since < Time.Now && repositionable.CanStepAside
            && FreeSpaceSearch.OverlapsAnyone(repositionable, people.Keys.Where(WasThere));

        // Whoever has just come may be landing or turning round, and will step aside himself.
        bool WasThere(IRepositionable other) =>
            people[other].Since is var before && (before <= since || !other.CanStepAside && before < Time.Now - BusyTimeout);
    }
}
