namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component that turns a brick into a seed. When the player waters a seed that is attached to a building, it sinks into the soil, and a
/// carrot grows in its place.
/// </summary>
public sealed class ZIRO_SeedBrick : Component
{
    /// <summary>Depth to which the seed sinks into the soil, in units.</summary>
    const float SinkDepth = .22f;

    const float SinkSeconds = 1;

    public ParticleSystem dirtParticles = null!;

    /// <summary>Inactive prefab from which the carrots are copied.</summary>
    public KiroBrick carrotPrefab = null!;

    Coroutine? growth;

    static BrickBuilding Building => BrickBuilding.Instance;

    public bool IsSinking => growth is { IsRunning: true };

    /// <summary>Makes the seed grow into a carrot. Does nothing if the seed is not part of a building.</summary>
    public void SinkToTheGround()
    {
        if (IsSinking || this.Get<KiroBrick>() is not { } brick) return;
        if (Building.AnchoredKiroBricks.Contains(brick)) growth = RunCoroutine(Grow(brick));
    }

    // Coroutine in which the seed sinks into the soil and a carrot grows in its place. The player cannot drag the seed in the meantime. If
    // the vacuum cleaner removes the seed, the carrot disappears too.
    IEnumerator<Wait> Grow(KiroBrick seed)
    {
        var position = Transform.Position;
        var carrot = carrotPrefab.Object.Copy(isActive: false).Require<KiroBrick>();
        bool hasGrown = false;
        try
        {
            seed.Interactable = false;
            yield return SinkSeed(position);
            this.Require<Renderer>().IsEnabled = false;
            yield return RaiseCarrot(carrot, position, seed);
            if (!seed.IsAlive()) yield break;
            Building.ReleaseBrick(seed);
            carrot.Interactable = true;
            carrot.SnapBrick();
            hasGrown = true;
            Object.Destroy();
        }
        finally
        {
            if (!hasGrown) carrot.Object.Destroy();
        }
    }

    Coroutine SinkSeed(Vector3 position)
    {
        dirtParticles.Play();
        Sound.PlayIfIdle(SFX.hh_seed_planted, Transform);
        return Over(SinkSeconds, progress => Transform.Position = position.Add(y: -SinkDepth * progress));
    }

    Coroutine RaiseCarrot(KiroBrick carrot, Vector3 position, KiroBrick seed)
    {
        carrot.Object.IsActive = true;
        carrot.Interactable = false;
        return Over(SinkSeconds, progress =>
        {
            carrot.Transform.LocalScale = new(MathF.Max(Easing.Back.Out(progress), .05f));
            carrot.Transform.Position = position.Add(y: -SinkDepth * (1 - progress));
        }, asLongAs: () => seed.IsAlive());
    }
}
