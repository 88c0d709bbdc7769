namespace Mobbi.PlayHouse;

/// <summary>Finds a kid to take the guitar when the player taps or drags it.</summary>
static class GuitaristSearch
{
    /// <summary>Maximum distance at which a dragged guitar snaps to a kid, as a fraction of the screen height.</summary>
    const float SnapDistance = .095f;

    /// <summary>Maximum distance at which a kid takes a tapped guitar, in units.</summary>
    const float TapDistance = 3;

    /// <summary>
    /// Distance multiplier for the kid currently holding the guitar. Below 1, so that the guitar stays with them rather than changing
    /// hands.
    /// </summary>
    const float HolderPreference = .5f;

    /// <summary>Returns the kid nearest to the guitar, or null if that kid is too far away or cannot play.</summary>
    public static PlayroomKid? FindNearestTo(PlayroomGuitar guitar)
    {
        var nearest = guitar.room.KidsInScene.MinBy(Distance);
        return nearest is { CanPlayGuitar: true } && Distance(nearest) < TapDistance ? nearest : null;

        float Distance(PlayroomKid kid) => Vector3.Distance(kid.Transform.Position, guitar.Transform.Position);
    }

    /// <summary>Returns the kid who can play and whose hands are nearest to the dragged guitar, or null if none is within reach.</summary>
    /// <param name="guitarBounds">Screen area covered by the guitar.</param>
    /// <param name="holder">Kid currently holding the guitar, or null.</param>
    public static PlayroomKid? FindWithin(DropArea guitarBounds, List<PlayroomKid> kids, PlayroomKid? holder)
    {
        var nearest = kids.Where(static kid => kid.CanPlayGuitar).MinBy(Distance);
        return nearest is not null && Distance(nearest) < SnapDistance ? nearest : null;

        float Distance(PlayroomKid kid) => guitarBounds.DistanceTo(kid.GuitarPoint.Position) * (kid == holder ? HolderPreference : 1);
    }
}
