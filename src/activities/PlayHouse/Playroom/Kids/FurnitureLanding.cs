namespace Mobbi.PlayHouse;

/// <summary>Makes a kid dropped above the couch or the slide land on it, and start bouncing or sliding.</summary>
sealed class FurnitureLanding(PlayroomKid kid)
{
    PlayroomController Room => kid.room;

    public IEnumerator<Wait> GoToSnapPeg(SnapMarker marker)
    {
        var landingPosition = GetLandingPosition(marker);
        kid.animator.SetBool("OverEnvironment", true);
        yield return FallTo(landingPosition, marker);
        kid.IsInAir = false;
        kid.animator.SetBool("OverEnvironment", false);
        if (marker.SnapPeg is { } peg) kid.SitOn(peg);
        kid.Transform.Position = landingPosition;
        if (Room.IsOnCouch(marker)) kid.Bouncing.Bounce();
        else kid.Sliding.StartSliding();
    }

    // On the couch, the kid lands as close as possible to the point below it.
    Vector3 GetLandingPosition(SnapMarker marker)
    {
        const float CouchTolerance = .1f;
        var position = marker.Transform.Position;
        if (!Room.IsOnCouch(marker)) return position;
        float x = Math.Clamp(kid.Transform.Position.X, position.X - CouchTolerance, position.X + CouchTolerance);
        return position with { X = x };
    }

    Wait FallTo(Vector3 landingPosition, SnapMarker marker)
    {
        var startPosition = kid.Transform.Position;
        var startRotation = kid.Transform.Rotation;
        return kid.Over(GetFallDuration(startPosition.Y - landingPosition.Y, marker), progress =>
        {
            var position = Vector3.Lerp(startPosition, landingPosition, progress);
            kid.Transform.SetPose(position, Blend.Lerp(startRotation, marker.Transform.Rotation, progress));
        });
    }

    // Falls from a great height take a fixed time, so that the player does not have to wait for the landing.
    float GetFallDuration(float height, SnapMarker marker)
    {
        const float GreatHeight = 1.65f;
        const float GreatHeightDuration = .25f;
        if (height > GreatHeight) return GreatHeightDuration;
        float secondsPerUnit = Room.IsOnCouch(marker) ? .15f : .2f;
        return height * secondsPerUnit;
    }
}
