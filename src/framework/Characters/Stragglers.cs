namespace Mobbi;

/// <summary>
/// Calls back whoever a change of the window has left beside the picture: people and animals walk in, and what a finger has left lying
/// there hops. Those who sit, are on an errand or on their way are waited for.
/// </summary>
sealed class Stragglers : Component
{
    /// <summary>Whose middle is so far inside the picture is in it, and so far inside a thing lands.</summary>
    const float Edge = .25f, Landing = 1;

    /// <summary>Units by which somebody has moved who is on his way.</summary>
    const float Step = .05f;

    const float HopTime = .5f, HopHeight = 1.5f;

    static readonly Wait pause = Wait.Seconds(.5f);

    // All that was in the picture when the window changed, and where it was at the last look, until it has come to rest in the new picture.
    readonly Dictionary<Component, Vector3> seen = [];
    Routine? calling;

    protected override void OnCreated() => Screen.Resizing += Note;

    protected override void OnDestroyed() => Screen.Resizing -= Note;

    void Note()
    {
        var scene = Object.Scene;
        foreach (var one in scene.FindAll<IMakesRoom>().Cast<Component>().Concat(scene.FindAll<ILeftLying>().Cast<Component>()))
            if (IsInPicture(one)) seen[one] = one.Transform.Position;
        if (calling is not { IsRunning: true }) calling = Run(Call());
    }

    IEnumerator<Wait> Call()
    {
        while (seen.Count > 0)
        {
            yield return pause;
            foreach (var (one, before) in seen.ToArray())
            {
                if (!one.IsRunning)
                {
                    seen.Remove(one);
                    continue;
                }
                var place = seen[one] = one.Transform.Position;
                if (Vector3.Distance(before, place) > Step) continue;
                if (IsInPicture(one)) seen.Remove(one);
                else if (one is IMakesRoom { StandsFree: true } figure)
                    yield return Wait.For(Run(ElbowRoom.Find(figure, comesIn: true)));
                // What can walk does so, and what falls and rolls keeps to the picture by its own rules.
                else if (one is ILeftLying { IsLeftLying: true } && one.Get<IMakesRoom>() is null && one.Get<Body>() is null)
                    one.Transform.JumpTo(Camera.Of(this).Inside(place, Landing), HopHeight, HopTime);
            }
        }
    }

    bool IsInPicture(Component one) => Camera.Of(this).Inside(one.Transform.Position, Edge) == one.Transform.Position;
}
