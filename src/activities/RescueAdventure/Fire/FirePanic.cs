namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of a fireman during a fire: from time to time, he turns to the fire and panics, or waves for help.</summary>
sealed class FirePanic(Fireman fireman)
{
    /// <summary>Maximum angle between the fireman's facing direction and the fire for him to count as facing it, in degrees.</summary>
    const float MaxFacingError = 10;

    /// <summary>Pause between two panic reactions, in seconds.</summary>
    const float CalmTime = 6;

    /// <summary>Duration of a wave for help, in seconds. The two firemen take turns.</summary>
    const float WaveTime = 2;

    float turnVelocity;

    Fire Fire => fireman.fireRef;

    public IEnumerator<Wait> WorryWhileFireBurns()
    {
        while (Fire.IsBurning)
        {
            while (!fireman.IsAvailable) yield return Wait.NextFrame;
            if (!Fire.IsBurning) yield break;

            fireman.SetTemporaryObjectOfInterest(fireman.SquirtTargetTransform, timeOut: 3, overrideCurrent: true);
            yield return Wait.For(FaceFire());
            if (!Fire.IsBurning) yield break;

            if (fireman.IsAvailable)
            {
                if (Fire.CurrentFireLevel < 1) ShowFear();
                else yield return Wait.For(WaveEverySecondTime());
            }
            while (!fireman.IsAvailable) yield return Wait.NextFrame;
            if (Fire.IsBurning) fireman.LookAtViewer(.5f);
            yield return Wait.Seconds(CalmTime);
        }
    }

    void ShowFear()
    {
        fireman.animator.SetTrigger("Freak");
        fireman.PlayOnce(GameRandom.Pick(fireman.gaspClip));
    }

    /// <summary>Coroutine that makes the fireman wave for help on every second call, so that the two firemen take turns.</summary>
    IEnumerator<Wait> WaveEverySecondTime()
    {
        if (fireman.firemanWave) WaveForHelp();
        yield return Wait.Seconds(WaveTime);
        if (fireman.firemanWave) yield return Wait.For(FaceFire());
        fireman.firemanWave = !fireman.firemanWave;
    }

    void WaveForHelp()
    {
        fireman.TurnToCamera();
        fireman.WaveAtViewer();
    }

    IEnumerator<Wait> FaceFire()
    {
        try
        {
            while (fireman.IsAvailable && Fire.IsBurning)
            {
                var body = fireman.Transform;
                var direction = (fireman.SquirtTargetTransform.Position - body.Position).With(y: 0);
                if (Angle.Between(body.Forward, direction) <= MaxFacingError) break;
                var targetRotation = Angle.LookRotation(direction);
                body.Rotation = GeometryClasses.SmoothDampRotation(body.Rotation, targetRotation, ref turnVelocity, Fireman.TurnTime);
                fireman.CurrentWalkSpeed = fireman.walkMaxSpeed;
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            if (!fireman.IsDragged && !fireman.IsRunningAway) fireman.CurrentWalkSpeed = 0;
        }
    }
}
