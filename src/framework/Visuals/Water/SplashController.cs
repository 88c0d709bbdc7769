namespace Mobbi;

/// <summary>Object pool and default sounds for the splashes of a scene.</summary>
public class SplashController : Component
{
    static readonly WorldSingleton<SplashController> instances = new();

    /// <summary>Prefab of a splash. Requires a <see cref="Splash"/> component.</summary>
    public SceneObject splashPrefab = null!;

    public int SplashesPoolSize = 5;

    /// <summary>Default splash sounds, for objects without sounds of their own.</summary>
    public SoundClip[]? genericSplashClips;

    RoundRobin<Splash> splashOrder = new([]);

    /// <summary>The current splash controller, or null if there is none.</summary>
    public static SplashController Instance => instances.Current!;

    public Splash[] Splashes { get; private set; } = [];

    public SoundClip? RandomSplashClip => genericSplashClips is { Length: > 0 } clips ? GameRandom.Pick(clips) : null;

    protected override void OnCreated()
    {
        instances.Add(this);
        Splashes = new Splash[SplashesPoolSize];
        for (int i = 0; i < SplashesPoolSize; i++)
        {
            var rotation = Angle.Euler(0, GameRandom.Range(0, 360f), 0);
            var splash = splashPrefab.Copy(Transform, splashPrefab.Transform.Position, rotation, isActive: false);
            Splashes[i] = splash.Require<Splash>();
        }
        splashOrder = new(Splashes);
    }

    /// <summary>Shows a splash at a position in world space. Reuses the oldest splash if all are in use.</summary>
    /// <param name="magnitude">Scale of the splash.</param>
    public virtual void DoSplash(Vector3 splashPos, float magnitude)
    {
        if (Splashes.Length == 0) return;
        var splash = splashOrder.Next();
        splash.Transform.Position = splashPos;
        splash.Transform.LocalScale = new(magnitude);
        splash.Object.IsActive = true;
    }

    /// <inheritdoc cref="DoSplash"/>
    public void SplashAt(Vector3 splashPos, float magnitude) => DoSplash(splashPos, magnitude);

    protected override void OnDestroyed() => instances.Remove(this);
}
