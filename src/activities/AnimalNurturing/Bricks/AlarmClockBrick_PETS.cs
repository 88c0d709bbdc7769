namespace Mobbi.AnimalNurturing;

/// <summary>
/// Alarm clock brick that wakes the pet and makes it hop on the bed. It is the only brick that works while the pet is asleep.
/// </summary>
public sealed class AlarmClockBrick_PETS : BedroomBrick_PETS
{
    const float jumpHeight = .1f;
    const float jumpDuration = .2f;

    /// <summary>Duration of the pet's return to the bed after its hop, in seconds.</summary>
    const float ReturnDuration = .5f;

    /// <summary>Delay after the pet's hop before other bricks can be used, in seconds.</summary>
    const float Pause = 1;

    /// <summary>Fade-out time of the full-screen cover when the pet wakes up, in seconds.</summary>
    const float CoverFadeDuration = .1f;

    /// <summary>Spot on the bed that the pet returns to.</summary>
    public Transform originAttachPoint = null!;

    protected override BusyStates BlockingStates => BusyStates.Playing;

    protected override void UseBrick()
    {
        Sound.PlayIfIdle(SFX.pets_bedroom_alarmclock_brick_ontap, Transform);
        House.SetBusy(BusyStates.Playing, isBusy: true);
        RunCoroutine(RingAlarm());
        House.sleeping.WakeUp();
        House.brickWobbler.ShakeAlarm();
        House.rooms.FadeOutCover(CoverFadeDuration);
    }

    IEnumerator<Wait> RingAlarm()
    {
        try
        {
            House.petAnimator.KillTweens();
            var pet = House.petAnimator.Transform;
            var bed = originAttachPoint.Position;
            var hopTarget = bed + new Vector3(0, jumpHeight, 0);
            yield return Wait.For(pet.JumpTo(hopTarget, jumpHeight, jumpDuration));
            yield return Wait.For(pet.MoveTo(bed, ReturnDuration));
            yield return Wait.Seconds(Pause);
        }
        finally
        {
            if (House.IsAlive()) House.SetBusy(BusyStates.Playing, isBusy: false);
        }
    }
}
