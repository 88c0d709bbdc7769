namespace Mobbi.SpaceShuttle;

/// <summary>Launch animation of an astronaut without a seat, who shakes like the rocket and then follows it into space.</summary>
sealed class SpaceAscent(AstronautTottle astronaut)
{
    /// <summary>Time that the astronaut shakes before take-off, in seconds.</summary>
    const float ShakeTime = 3;

    /// <summary>Duration of the astronaut's flight off-screen, in seconds.</summary>
    const float RiseTime = 2;

    /// <summary>Y coordinate where the astronaut's flight ends, off-screen.</summary>
    const float OffscreenHeight = 10;

    TweenSequence? movement;

    public void Start()
    {
        Cancel();
        movement = Tweening.Sequence(astronaut);
        movement.Append(astronaut.Transform.PunchRotation(new(0, 0, 5), ShakeTime))
            .Append(astronaut.Transform.MoveTo(RiseTime, y: OffscreenHeight).WithEase(Ease.InOutSine));
    }

    public void Cancel() => movement?.Kill();
}
