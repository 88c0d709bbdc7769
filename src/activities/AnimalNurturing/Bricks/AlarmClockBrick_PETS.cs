namespace Mobbi.AnimalNurturing;

/// <summary>
/// Brick with an alarm clock, which wakes the pet up and makes it hop on the bed. It is the only brick that can be used while the pet
/// sleeps.
/// </summary>
public sealed class AlarmClockBrick_PETS : BedroomBrick_PETS
{
    const float jumpHeight = .1f;
    const float jumpDuration = .2f;

    /// <summary>Duration of the pet's movement back onto the bed, in seconds.</summary>
    const float ReturnDuration = .5f;

    /// <summary>Delay between the pet's hop and the moment at which other bricks can be used, in seconds.</summary>
    const float Pause = 1;

    /// <summary>Time that the screen cover takes to fade out when the pet wakes up, in seconds.</summary>
    const float CoverFadeDuration = .1f;

    /// <summary>Position on the bed to which the pet returns.</summary>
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
