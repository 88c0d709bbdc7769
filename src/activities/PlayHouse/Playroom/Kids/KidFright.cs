namespace Mobbi.PlayHouse;

/// <summary>Fear reactions of a kid in the playroom: being startled and running away.</summary>
sealed class KidFright(PlayroomKid kid)
{
    Coroutine? calmingDown;

    /// <summary>Makes the kid look startled for the given number of seconds.</summary>
    public void Startle(float seconds)
    {
        kid.StartNow("Freak");
        kid.animator.SetBool("Startled", true);
        kid.After(ref calmingDown, seconds, () => kid.animator.SetBool("Startled", false));
    }

    /// <summary>Coroutine in which the kid is startled and runs to a safe spot.</summary>
    public IEnumerator<Wait> FleeInPanic()
    {
        const float FrightSeconds = .5f;
        const float RunSeconds = 1.4f;
        const float RunAnimationSpeed = 1.5f;
        kid.Play(kid.voice.uhohClip);
        kid.ObjectOfInterest = null;
        kid.StopDancing();
        kid.LeaveAllMarkers();
        Startle(FrightSeconds);
        yield return Wait.Seconds(FrightSeconds);
        kid.CurrentWalkSpeed = RunAnimationSpeed;
        yield return Wait.For(TransformFlights.FlyTo(kid.Transform, FindSafeSpot(), RunSeconds, arcHeight: 0));
        kid.CurrentWalkSpeed = 0;
        kid.TurnToCamera();
        kid.DanceIfRadioIsOn();
    }

    // Returns a spot where no other kid is standing, because another one may have fled before.
    Transform FindSafeSpot()
    {
        const float KidWidth = 1;
        Transform[] spots = [kid.room.runAwayPoint, .. kid.room.boopPoints.Select(static point => point.Transform)];
        return Array.Find(spots, IsFree) ?? spots[0];

        bool IsFree(Transform spot) => kid.room.KidsInScene.TrueForAll(other =>
            other == kid || Vector3.Distance(other.Transform.Position, spot.Position) > KidWidth);
    }
}
