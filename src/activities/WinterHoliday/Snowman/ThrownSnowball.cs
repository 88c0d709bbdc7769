namespace Mobbi.WinterHoliday;

/// <summary>Snowball thrown by a kid. It bursts when it hits the other kid or reaches its destination.</summary>
public sealed class ThrownSnowball : Component
{
    /// <summary>Horizontal speed of the snowball, in units per second.</summary>
    const float Speed = 10;

    /// <summary>Half the width of a kid's hit area for snowballs, in units.</summary>
    const float TargetHalfWidth = .62f;

    /// <summary>Height of a kid's hit area for snowballs, in units.</summary>
    const float TargetHeight = 2.3f;

    /// <summary>Reduction in flight time that makes the snowball look fast, in seconds.</summary>
    const float FlightTimeReduction = .25f;

    /// <summary>Arc height that adds one second to the flight time, in units.</summary>
    const float HeightPerExtraSecond = 3;

    public ParticleSystem snowballHitCharacterParticle = null!;
    public ParticleSystem snowballDestroyedParticle = null!;

    public SoundClip puffClip = null!;

    /// <summary>Flight arc of the snowball: normalised height over normalised time (0 to 1).</summary>
    public KeyframeCurve snowballArc = new((0, 0), (.5f, 1), (1, 0));

    /// <summary>Throws the snowball at a kid.</summary>
    /// <param name="onHit">Called if the snowball hits the target.</param>
    public void Fly(Vector3 from, Vector3 to, SnowbuildingKid target, Action onHit) => RunCoroutine(FlyTo(from, to, target, onHit));

    IEnumerator<Wait> FlyTo(Vector3 from, Vector3 to, SnowbuildingKid target, Action onHit)
    {
        const float MinHeight = 1;
        const float MaxHeight = 3;
        float height = GameRandom.Range(MinHeight, MaxHeight);
        float seconds = GetFlightSeconds(from, to, height);
        bool hasHit = false;
        yield return Over(seconds, progress =>
        {
            Transform.Position = Blend.Slerp(from, to, progress).Add(y: snowballArc.Evaluate(progress) * height);
            hasHit = IsHitting(target);
        }, asLongAs: () => !hasHit);
        if (hasHit) Burst(snowballHitCharacterParticle, Transform.Position.Add(z: -1));
        else Burst(snowballDestroyedParticle, Transform.Position);
        Object.Destroy();
        if (hasHit) onHit();
    }

    static float GetFlightSeconds(Vector3 from, Vector3 to, float height) =>
        Vector3.Distance(from, to) / Speed + height / HeightPerExtraSecond - FlightTimeReduction;

    // Whether the snowball hits a child from the viewer's perspective. The depth is ignored, because the snowball flies in an arc in front
    // of the characters.
    bool IsHitting(SnowbuildingKid target)
    {
        var offset = Transform.Position - target.Transform.Position;
        return MathF.Abs(offset.X) < TargetHalfWidth && offset.Y is > 0 and < TargetHeight;
    }

    void Burst(ParticleSystem template, Vector3 position)
    {
        var effect = template.Object.Copy(position: position, isActive: true);
        effect.Require<ParticleSystem>().Play();
        effect.Add<SoundSource>().PlayOneShot(puffClip);
    }
}
