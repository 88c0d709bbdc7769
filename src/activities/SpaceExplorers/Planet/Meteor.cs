namespace Mobbi.SpaceExplorers;

/// <summary>Component for a meteor that sometimes falls to the ground when the astronaut passes. It bursts after several taps.</summary>
public sealed class Meteor : Component, IPointerClick
{
    /// <summary>Probability that the meteor falls when the astronaut passes, from 0 to 1.</summary>
    const float FallChance = .1f;

    /// <summary>Horizontal distance within which the astronaut counts as passing, in units.</summary>
    const float NearDistance = 1.2f;

    const float FallSeconds = 1;

    /// <summary>Rotation speed of the falling meteor, in degrees per second.</summary>
    const float SpinSpeed = 220;

    /// <summary>Number of taps that only shake the meteor. The next tap makes it burst.</summary>
    const int TapsBeforeExplosion = 4;

    public PlanetMissionController game = null!;

    /// <summary>Visible part of the meteor, which falls towards the position of its parent.</summary>
    public Transform model = null!;

    public ParticleSystem trailParticles = null!;
    public ParticleSystem impactParticles = null!;
    public ParticleSystem hotParticles = null!;
    public ParticleSystem breakParticles = null!;
    public ParticleSystem explodeParticles = null!;

    /// <summary>Offset from the point of impact to the position at which the meteor starts to fall.</summary>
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
