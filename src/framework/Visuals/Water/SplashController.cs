namespace Mobbi;

/// <summary>Object pool for the splashes of a scene. Also plays their sounds.</summary>
public class SplashController : Component
{
    static readonly WorldSingleton<SplashController> instances = new();

    /// <summary>Prefab of a splash. Requires a <see cref="Splash"/> component.</summary>
    public SceneObject splashPrefab = null!;

    public int SplashesPoolSize = 5;

    /// <summary>Default sounds of a splash, for objects that have no sounds of their own.</summary>
    public SoundClip[]? genericSplashClips;

    RoundRobin<Splash> splashOrder = new([]);

    /// <summary>The current controller of the splashes, or null.</summary>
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

    /// <summary>Shows a splash at a position in world space. If all splashes are in use, the oldest one is reused.</summary>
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
