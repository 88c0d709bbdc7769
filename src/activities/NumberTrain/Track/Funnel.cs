namespace Mobbi.NumberTrain;

/// <summary>
/// Puffs as the train goes, and at each whistle. On the way into a station it wraps the train up, so that nobody sees what happens to it.
/// </summary>
public sealed class Funnel : Component
{
    public Train train = null!;

    /// <summary>The funnel itself, which swells at each puff, and its mouth.⧉2</summary>
    public Transform chimney = null!;
    public Transform steamBurster = null!;

    /// <summary>A sleeping puff.</summary>
    public SceneObject steamParticlePrefab = null!;

    public float burstsPerMeter = 1;

    /// <summary>How many puffs there are, and how many come at once.⧉2</summary>
    public int poolSize = 250;
    public int burstAmount = 5;

    public float particleLifeTime = 5;
    public float minScale = .5f;
    public float maxScale = 2;

    /// <summary>Puffs come from before the funnel, as the camera sees it.</summary>
    public float steamZOffset = -1;

    SteamParticle[] steamParticles = [];
    int steamParticlePointer;
    float puffPoint;
    Coroutine? swelling;

    // After the train has moved.
    protected override int Order => 10;

    Vector3 Mouth
    {
        get
        {
            var eye = Camera.For(this).Transform.Position;
            var mouth = steamBurster.Position;
            return GeometryClasses.GetPlaneAndRayIntersectionPoint(DragPlane.Through(mouth.Add(z: steamZOffset)),
                new(eye, (mouth - eye).Normalized()));
        }
    }

    public void BurstSteam()
    {
        Over(ref swelling, .35f, progress => chimney.LocalScale = Vector3.One + Curves.Arc(progress) * new Vector3(.16f, -.14f, .16f));
        Run(Burst());
    }

    public void LoopTeleportBy(float distance)
    {
        foreach (var puff in steamParticles) puff.LoopTeleportBy(distance);
    }

    protected override void OnStarted()
    {
        steamParticles = [.. Enumerable.Range(0, poolSize).Select(_ => new SteamParticle(steamParticlePrefab.Copy(isActive: false)))];
        puffPoint = train.DistanceTravelled;
    }

    // One loop for all of them.
    protected override void OnLateUpdate()
    {
        var mouth = Mouth;
        foreach (var puff in steamParticles)
            if (puff.IsFlying) puff.Step(mouth, train);
        if (MathF.Abs(train.DistanceTravelled - puffPoint) <= 1 / burstsPerMeter) return;
        puffPoint = train.DistanceTravelled;
        BurstSteam();
    }

    IEnumerator<Wait> Burst()
    {
        for (int i = 0; i < burstAmount; i++)
        {
            steamParticles[steamParticlePointer].Spawn(Mouth, train, particleLifeTime, Chance.Range(minScale, maxScale));
            steamParticlePointer = (steamParticlePointer + 1) % steamParticles.Length;
            yield return Wait.Frame;
        }
    }
}
