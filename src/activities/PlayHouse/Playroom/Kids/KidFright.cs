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
        yield return Wait.For(TransformFlights.FlyTo(kid.Transform, kid.room.runAwayPoint, RunSeconds, arcHeight: 0));
        kid.CurrentWalkSpeed = 0;
        kid.TurnToCamera();
        kid.DanceIfRadioIsOn();
    }
}
