namespace Mobbi;

/// <summary>
/// Watches over all who stand about in a place. Whoever has come to rest somewhere by himself steps aside if he hides somebody there or is
/// hidden. Where the scene has put people, they stay.
/// </summary>
public sealed class Crowd : Component
{
    /// <summary>Units by which somebody has gone elsewhere, and has not only shifted his weight.</summary>
    const float Step = .05f;

    static readonly Wait pause = Wait.Seconds(.5f);

    protected override void OnStarted() => Run(Watch());

    IEnumerator<Wait> Watch()
    {
        // Where everybody stood at the last look, and who has not looked around there yet.
        Dictionary<IMakesRoom, (Vector3 Place, bool IsNew)> known = [];
        while (true)
        {
            yield return pause;
            if (!Object.Scene.IsSeen) continue;
            var last = known;
            known = Object.Scene.FindAll<IMakesRoom>().ToDictionary(static one => one, one => (one.Transform.Position,
                last.TryGetValue(one, out var before) && (before.IsNew || Vector3.Distance(before.Place, one.Transform.Position) > Step)));
            foreach (var (one, (place, isNew)) in known.ToList())
            {
                if (!isNew || last[one].Place != place || !one.StandsFree) continue;
                known[one] = (place, false);
                if (!ElbowRoom.IsInSomebody(one)) continue;
                // One after the other, or two would choose the same place.
                Run(ElbowRoom.Find(one));
                break;
            }
        }
    }
}
