namespace Mobbi.HomeSweetHome;

/// <summary>Makes a brick a seed: watered where it stands in the soil, it sinks in, and a carrot grows in its place.</summary>
public sealed class ZIRO_SeedBrick : Component
{
    const float Depth = .22f;
    const float SinkSeconds = 1;

    public ParticleSystem dirtParticles = null!;

    /// <summary>A sleeping brick, copied for each seed.</summary>
    public KiroBrick carrotPrefab = null!;

    Coroutine? growth;

    static BrickBuilding Building => BrickBuilding.Instance;

    public bool IsSinking => growth is { IsRunning: true };

    public void SinkToTheGround()
    {
        if (!IsSinking && this.Get<KiroBrick>() is { } brick && Building.AnchoredKiroBricks.Contains(brick)) growth = Run(Grow(brick));
    }

    // Until it is over nobody can take the seed, and the vacuum takes both.
    IEnumerator<Wait> Grow(KiroBrick seed)
    {
        var position = Transform.Position;
        var carrot = carrotPrefab.Object.Copy(isActive: true).Require<KiroBrick>();
        carrot.Object.IsActive = false;
        try
        {
            seed.Interactable = false;
            dirtParticles.Play();
            Sound.PlayIfIdle(SFX.hh_seed_planted, Transform);
            yield return Over(SinkSeconds, progress => Transform.Position = position.Add(y: -Depth * progress));
            this.Require<Renderer>().IsEnabled = false;
            carrot.Object.IsActive = true;
            carrot.Interactable = false;
            yield return Over(SinkSeconds, progress =>
            {
                carrot.Transform.LocalScale = new(MathF.Max(Easing.Back.Out(progress), .05f));
                carrot.Transform.Position = position.Add(y: -Depth * (1 - progress));
            }, asLongAs: () => seed.IsAlive());
            if (!seed.IsAlive()) yield break;
            Building.ReleaseBrick(seed);
            carrot.Interactable = true;
            carrot.SnapBrick();
            carrot = null;
            Object.Destroy();
        }
        finally { carrot?.Object.Destroy(); }
    }
}
