namespace Mobbi.SpaceExplorers;

/// <summary>Falls now and then when the astronaut passes. It glows, and bursts after some taps.</summary>
public sealed class Meteor : Component, IPointerClick
{
    /// <summary>How often it happens, and how near he has to pass.⧉2</summary>
    const float FallChance = .1f;
    const float NearDistance = 1.2f;

    const float LandDuration = 1;
    const float RotationAngle = 220;

    /// <summary>Taps that it stands.</summary>
    const int TapsToBreak = 4;

    public PlanetMissionController game = null!;

    /// <summary>What falls, and where it comes from.</summary>
    public Transform model = null!;

    public ParticleSystem trailParticles = null!;
    public ParticleSystem impactParticles = null!;
    public ParticleSystem hotParticles = null!;
    public ParticleSystem breakParticles = null!;
    public ParticleSystem explodeParticles = null!;

    readonly Vector3 height = new(-7, 9, 0);
    bool wasAstronautNear;
    bool isLying;
    int clickCount;
    Coroutine? fall;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!isLying) return;
        hotParticles.Stop();
        breakParticles.Play();
        Sound.Fire("Boulder_OnTap", Transform);
        if (clickCount++ < TapsToBreak) model.Shake(new(.12f), .25f, 10, 90);
        else Restart(ref fall, Explode());
    }

    protected override void OnStarted() => model.Object.IsActive = false;

    protected override void OnUpdate()
    {
        var astronaut = game.Astronaut;
        bool isNear = astronaut.HasLanded && MathF.Abs(astronaut.Transform.Position.X - Transform.Position.X) < NearDistance;
        if (isNear && !wasAstronautNear && !model.Object.IsActive && game.IsActiveScene && Chance.Value <= FallChance) fall = Run(Fall());
        wasAstronautNear = isNear;
    }

    IEnumerator<Wait> Fall()
    {
        clickCount = 0;
        model.Object.IsActive = true;
        trailParticles.Play();
        Sound.Fire("Mobbi_Falling", Transform);
        yield return Over(LandDuration, progress =>
        {
            model.LocalPosition = height * (1 - progress);
            model.Rotate(z: RotationAngle * Time.Delta);
        });
        trailParticles.Stop();
        impactParticles.Play();
        hotParticles.Play();
        Sound.Fire("Meteor_Crash_Land", Transform);
        if (game.IsActiveScene) CameraEffects.Instance?.ShakeCamera(.25f, 0);
        isLying = true;
    }

    IEnumerator<Wait> Explode()
    {
        isLying = false;
        explodeParticles.Play();
        Sound.Fire("Meteor_OnTap", Transform);
        yield return Wait.Seconds(.5f);
        model.Object.IsActive = false;
    }
}
