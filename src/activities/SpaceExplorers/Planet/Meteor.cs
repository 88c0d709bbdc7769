namespace Mobbi.SpaceExplorers;

/// <summary>Meteor that occasionally crashes down as the astronaut passes, and explodes after several taps.</summary>
public sealed class Meteor : Component, IPointerClick
{
    /// <summary>Probability of the meteor falling as the astronaut passes, from 0 to 1.</summary>
    const float FallChance = .1f;

    /// <summary>Maximum horizontal distance for the astronaut to count as passing the meteor, in units.</summary>
    const float NearDistance = 1.2f;

    const float FallSeconds = 1;

    /// <summary>Rotation speed of the falling meteor, in degrees per second.</summary>
    const float SpinSpeed = 220;

    /// <summary>Number of taps that only shake the meteor. The next one makes it explode.</summary>
    const int TapsBeforeExplosion = 4;

    public PlanetMissionController game = null!;

    /// <summary>Visual part of the meteor, which falls onto the position of its parent.</summary>
    public Transform model = null!;

    public ParticleSystem trailParticles = null!;
    public ParticleSystem impactParticles = null!;
    public ParticleSystem hotParticles = null!;
    public ParticleSystem breakParticles = null!;
    public ParticleSystem explodeParticles = null!;

    /// <summary>Start position of the meteor's fall, relative to the point of impact.</summary>
    readonly Vector3 fallOffset = new(-7, 9, 0);
    bool wasAstronautNear;
    bool isLying;
    int tapCount;
    Coroutine? fall;

    protected override void OnStarted() => model.Object.IsActive = false;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!isLying) return;
        hotParticles.Stop();
        breakParticles.Play();
        Sound.RaiseEvent("Boulder_OnTap", Transform);
        tapCount++;
        if (tapCount > TapsBeforeExplosion) Restart(ref fall, Explode());
        else model.ShakePosition(new(.12f), seconds: .25f, vibrato: 10, randomness: 90);
    }

    IEnumerator<Wait> Explode()
    {
        const float ExplosionSeconds = .5f;
        isLying = false;
        explodeParticles.Play();
        Sound.RaiseEvent("Meteor_OnTap", Transform);
        yield return Wait.Seconds(ExplosionSeconds);
        model.Object.IsActive = false;
    }

    protected override void OnUpdate()
    {
        bool isNear = IsAstronautNear();
        bool hasArrived = isNear && !wasAstronautNear;
        wasAstronautNear = isNear;
        bool canFall = hasArrived && !model.Object.IsActive && game.IsActiveScene;
        if (canFall && GameRandom.NextValue <= FallChance) fall = RunCoroutine(Fall());
    }

    bool IsAstronautNear()
    {
        var astronaut = game.Astronaut;
        return astronaut.HasLanded && MathF.Abs(astronaut.Transform.Position.X - Transform.Position.X) < NearDistance;
    }

    IEnumerator<Wait> Fall()
    {
        tapCount = 0;
        model.Object.IsActive = true;
        trailParticles.Play();
        Sound.RaiseEvent("Mobbi_Falling", Transform);
        yield return Over(FallSeconds, progress =>
        {
            model.LocalPosition = fallOffset * (1 - progress);
            model.Rotate(z: SpinSpeed * Time.Delta);
        });
        trailParticles.Stop();
        impactParticles.Play();
        hotParticles.Play();
        Sound.RaiseEvent("Meteor_Crash_Land", Transform);
        if (game.IsActiveScene) CameraEffects.Instance?.ShakeCamera(.25f, zoomEffectMultiplier: 0);
        isLying = true;
    }
}
