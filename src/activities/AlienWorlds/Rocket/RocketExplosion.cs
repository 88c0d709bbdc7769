using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Explosion of the landed rocket into bricks, from which the player builds the next one.</summary>
sealed class RocketExplosion(RocketLauncher_RCKT launcher)
{
    /// <summary>Delay between the rocket's landing and its explosion, in seconds.</summary>
    const float ExplosionDelay = 4;

    const float FreakOutDelay = .5f;

    /// <summary>Minimum speed of a brick thrown by the explosion, in units per second.</summary>
    const float MinSpeed = 2.5f;

    /// <summary>Maximum speed of a brick thrown by the explosion, in units per second.</summary>
    const float MaxSpeed = 4;

    /// <summary>Coroutine that makes the rocket explode after a delay, which startles the astronauts.</summary>
    public IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(ExplosionDelay);
        Sound.PlayIfIdle(SFX.spsh_rocket_blowup);
        // Make the astronauts leave their seats, which are about to fly off.
        foreach (var astronaut in launcher.Astronauts)
        {
            if (astronaut.IsAttached) astronaut.TottleBrick.JumpOff();
        }
        launcher.building.ReturnLooseBricks();
        foreach (var brick in launcher.rktBricks.Where(IsInRocket)) ThrowOff(brick);
        launcher.rocketState = RocketState.Exploded;
        launcher.building.InvitationToPlayComplete = true;
        yield return Wait.Seconds(FreakOutDelay);
        foreach (var astronaut in launcher.Astronauts) astronaut.Freak();
    }

    bool IsInRocket(KiroBrick_RCKT brick) => brick.Transform.Parent == launcher.rocketPrefab;

    /// <summary>Pushes a brick away from the centre of the rocket, in a slightly random direction.</summary>
    static void ThrowOff(KiroBrick_RCKT brick)
    {
        var offset = brick.Transform.Position - new Vector3(0, 2, 0);
        float speed = GameRandom.Range(MinSpeed, MaxSpeed);
        var direction = (offset.With(z: 0) + .3f * GameRandom.PointInSphere()).Normalized();
        brick.ThrowOff(speed * direction);
    }
}
