namespace Toybox.Rounds;

/// <summary>
/// Goes once through a row of places, and finds what changes in them when the child sets out for them: a finger that has only pulled them
/// over has seen it as it was before.
/// </summary>
static class EntryChanges
{
    public static List<string> Changes(string set)
    {
        World.End();
        Preferences.DeleteAll();
        World.Start();
        Scenes.Load(set);
        World.Run(1);
        List<string> changes = [];
        for (int visits = 1; TransitionSystem.Instance.OrNull() is { } row && visits < row.SceneCount; visits++)
        {
            for (int frame = 0; frame < 1200 && (frame < 60 || row.transitionInProgress || row.loadingScenesInProgress); frame++)
                World.Step();
            int next = (row.currentTransitionIndex + 1) % row.SceneCount;
            var place = row.transitions[next]!.Object.Scene;
            var before = VisibleIn(place);
            row.StartTransitionRight();
            before.SymmetricExceptWith(VisibleIn(place));
            if (before.Count > 0) changes.Add($"{place}: {string.Join(", ", before)}");
        }
        return changes;
    }

    static HashSet<string> VisibleIn(Scene place) =>
        [.. from look in place.FindAll<Renderer>()
            where look.IsActiveAndEnabled && look is not ParticleSystem
            let spot = place.MainCamera?.ToViewport(look.Bounds.Centre) ?? look.Bounds.Centre
            where place.MainCamera is null || spot is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }
            select $"{look.Name} at {spot.AsVector2():F1}"];
}
