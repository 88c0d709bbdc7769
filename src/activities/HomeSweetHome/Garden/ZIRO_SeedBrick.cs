namespace Mobbi.HomeSweetHome;

/// <summary>
/// Makes a brick behave like a seed. When watered in a vegetable bed, it sinks into the soil, and a carrot grows in its place.
/// </summary>
public sealed class ZIRO_SeedBrick : Component
{
    /// <summary>Depth that the seed sinks into the soil, in units.</summary>
    const float SinkDepth = .22f;

    const float SinkSeconds = 1;

    public ParticleSystem dirtParticles = null!;

    /// <summary>Inactive prefab that each carrot is instantiated from.</summary>
    public KiroBrick carrotPrefab = null!;

    Coroutine? growth;

    static BrickBuilding Building => BrickBuilding.Instance;

    public bool IsSinking => growth is { IsRunning: true };

    /// <summary>
    /// Makes the seed sink into the soil and grow into a carrot. Has no effect unless the seed is attached to the building.
    /// </summary>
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
