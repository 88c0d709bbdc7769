namespace Mobbi;

/// <summary>The splashes of a scene, used in turn, and what splashes sound like.</summary>
public class SplashController : Component
{
    static readonly WorldSingleton<SplashController> instances = new();

    /// <summary>The <see cref="Splash"/> that all are copied from.</summary>
    public SceneObject splashPrefab = null!;

    public int SplashesPoolSize = 5;

    public SoundClip[]? genericSplashClips;

    int pointer;

    public static SplashController Instance => instances.Current!;

    public Splash[] Splashes { get; private set; } = [];

    public SoundClip? RandomSplashClip => genericSplashClips is { Length: > 0 } clips ? Chance.Pick(clips) : null;

    /// <inheritdoc cref="DoSplash"/>
    public void SplashAt(Vector3 splashPos, float magnitude) => DoSplash(splashPos, magnitude);

    /// <param name="magnitude">The size of the splash.</param>
    public virtual void DoSplash(Vector3 splashPos, float magnitude)
    {
        if (Splashes.Length == 0) return;
        var splash = Splashes[pointer];
        splash.Transform.Position = splashPos;
        splash.Transform.LocalScale = new(magnitude);
        splash.Object.IsActive = true;
        pointer = (pointer + 1) % Splashes.Length;
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        Splashes = new Splash[SplashesPoolSize];
        for (int i = 0; i < SplashesPoolSize; i++)
            Splashes[i] = splashPrefab.Copy(Transform, splashPrefab.Transform.Position, Angle.Euler(0, Chance.Range(0, 360f), 0),
                isActive: false)
                .Require<Splash>();
    }

    protected override void OnDestroyed() => instances.Remove(this);
}
