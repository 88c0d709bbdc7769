namespace Mobbi.WinterHoliday;

/// <summary>A snowball on its way. It bursts on whoever it meets, and otherwise where it comes down.</summary>
public sealed class ThrownSnowball : Component
{
    /// <summary>Units a second.</summary>
    const float Speed = 10;

    /// <summary>A child is so wide to each side, and so high.⧉2</summary>
    const float TargetHalfWidth = .62f;
    const float Height = 2.3f;

    public ParticleSystem snowballHitCharacterParticle = null!;
    public ParticleSystem snowballDestroyedParticle = null!;

    public SoundClip puffClip = null!;

    /// <summary>How high its way is, over a time from 0 to 1.</summary>
    public KeyCurve snowballArc = new((0, 0), (.5f, 1), (1, 0));

    /// <param name="hit">Called if it has met the one that it was thrown at.</param>
    public void Fly(Vector3 from, Vector3 to, SnowbuildingKid target, Action hit) => Run(Flight(from, to, target, hit));

    IEnumerator<Wait> Flight(Vector3 from, Vector3 to, SnowbuildingKid target, Action hit)
    {
        float height = Chance.Range(1, 3f);
        float seconds = Vector3.Distance(from, to) / Speed + height / 3 - .25f;
        bool hasHit = false;
        yield return Over(seconds, progress =>
        {
            Transform.Position = Blend.Slerp(from, to, progress).Add(y: snowballArc.Evaluate(progress) * height);
            hasHit = Hits(target);
        }, asLongAs: () => !hasHit);
        Burst(hasHit ? snowballHitCharacterParticle : snowballDestroyedParticle, Transform.Position.Add(z: hasHit ? -1 : 0));
        if (hasHit) hit();
    }

    // Seen from the viewer, for whom it flies in a bow before everybody.
    bool Hits(SnowbuildingKid target)
    {
        var offset = Transform.Position - target.Transform.Position;
        return MathF.Abs(offset.X) < TargetHalfWidth && offset.Y is > 0 and < Height;
    }

    void Burst(ParticleSystem puff, Vector3 position)
    {
        var cloud = puff.Object.Copy(at: position, isActive: true);
        cloud.Require<ParticleSystem>().Play();
        cloud.Add<SoundSource>().PlayOneShot(puffClip);
        Object.Destroy();
    }
}
