using Mobbi.AttachPoints;

namespace Toybox.Rounds;

/// <summary>
/// What a child can take hold of in a place, noted before it plays there. Until the place has been won after that, a finger must have got
/// at each of them again: nothing is lost beside the picture or behind something that nobody moves.
/// </summary>
sealed class Belongings
{
    // Frames between two looks.
    const int Every = 30;

    // Units by which a thing has moved by itself: if it has not, only the view or the land has.
    const float Moved = .5f;

    // No finger carries anything further out, in shares of the picture: there it waits for its turn.
    const float Beside = .3f;

    readonly Sitting sitting;
    readonly Dictionary<SceneObject, Vector3> places;
    readonly List<SceneObject> missing = [];

    public Belongings(Sitting sitting)
    {
        this.sitting = sitting;
        places = Scenes.FindAll<Collider>().Where(static shape => shape.IsRunning)
            .Select(static shape => Pointers.ListenerAbove<IPointerListener>(shape.Object)).OfType<SceneObject>().Distinct()
            .Where(thing => sitting.Tour.Owns(thing) && Pointers.CanBeTaken(thing) && IsWithinReach(thing))
            .ToDictionary(static thing => thing, static thing => thing.Transform.LocalPosition);
        sitting.Stepped += () =>
        {
            if (missing.Count > 0 && Time.Frame % Every == 0) missing.RemoveAll(thing => !IsLost(thing));
        };
    }

    /// <summary>The child has left the place as it is now.</summary>
    public void Seek() => missing.AddRange(places.Keys);

    /// <summary>Fails if one of them has not been found, and is not for a while.</summary>
    public void Check(float patience)
    {
        for (float second = 0; second < patience && missing.Count > 0; second++)
        {
            if (!sitting.Tour.IsHere) sitting.Tour.Arrive();
            sitting.Run(1);
        }
        if (missing.Count > 0)
            throw sitting.Fault(string.Join("\n", missing.Select(static thing =>
                $"\"{thing.Name}\" is lost at {thing.Transform.Position:F1}: {Looks.Reach(thing, isStrict: false, out _)}.")));
    }

    bool IsLost(SceneObject thing) => thing is { IsAlive: true, IsActiveInHierarchy: true } && !IsWithinReach(thing)
        && Vector3.Distance(thing.Transform.LocalPosition, places[thing]) > Moved && IsNear(thing) && Looks.FindCover(thing) is null
        && !(Looks.IsInPicture(thing) && (HasSeat(thing) || IsBehindDoor(thing)));

    static bool IsBehindDoor(SceneObject thing) => Looks.AreaOf(thing) is { } area
        && Looks.ListenerAt(area.Centre)?.GetAbove<TappableWindowOrDoor>() is not null;

    static bool IsNear(SceneObject thing) => Looks.AreaOf(thing) is { } area
        && area.Centre / Screen.Size is { X: > -Beside and < 1 + Beside, Y: > -Beside and < 1 + Beside };

    // Behind the door of a stall, in a drawer, among the others on a bench: whoever put it there can get at it.
    static bool HasSeat(SceneObject thing) =>
        thing.Get<OlderFigure>() is { Seat: not null } || thing.Get<IAttachable>() is { IsAttached: true }
        || thing.GetAbove<BaseSnapPeg>() is not null || thing.GetAbove<AttachPoint>() is not null;

    static bool IsWithinReach(SceneObject thing) => Looks.Reach(thing, isStrict: false, out _) is null;
}
