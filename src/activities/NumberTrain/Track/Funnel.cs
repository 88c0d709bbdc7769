namespace Mobbi.NumberTrain;

/// <summary>
/// Engine funnel that emits steam while the train moves and whenever it whistles. Near a station, the steam hides the changes to the train.
/// </summary>
public sealed class Funnel : Component
{
    // Update order of the funnel. It is updated after the train has moved.
    const int AfterTrain = 10;

    public Train train = null!;

    /// <summary>3D model of the funnel, which swells with each burst of steam.</summary>
    public Transform model = null!;

    /// <summary>Top of the funnel, where steam is emitted.</summary>
    public Transform steamBurster = null!;

    /// <summary>Inactive prefab of a steam puff.</summary>
    public SceneObject steamParticlePrefab = null!;

    /// <summary>Number of steam bursts per unit of distance that the train travels.</summary>
    public float burstsPerMeter = 1;

    /// <summary>Size of the object pool for steam puffs, and thus the maximum number of visible puffs.</summary>
    public int poolSize = 250;

    /// <summary>Number of steam puffs per burst.</summary>
    public int burstAmount = 5;

    /// <summary>Lifetime of a steam puff, in seconds.</summary>
    public float particleLifeTime = 5;

    /// <summary>Minimum scale of a steam puff.</summary>
    public float minScale = .5f;

    /// <summary>Maximum scale of a steam puff.</summary>
    public float maxScale = 2;

    /// <summary>Z offset of the steam from the funnel, in units. Negative values move the steam towards the camera.</summary>
    public float steamZOffset = -1;

    // Object pool for the puffs of steam, and the index of the next puff.
    SteamParticle[] steamParticles = [];
    int steamParticlePointer;

    // Distance that the train had travelled at the last burst of steam, in units.
    float puffPoint;

    Coroutine? swelling;

    protected override int Order => AfterTrain;

    /// <summary>Emits a burst of steam from the funnel.</summary>
    public void BurstSteam()
    {
        Over(ref swelling, seconds: .35f,
            progress => model.LocalScale = Vector3.One + Curves.Arc(progress) * new Vector3(.16f, -.14f, .16f));
        RunCoroutine(Burst());
    }

    /// <summary>Moves all steam puffs along with the train when it jumps to the other end of the loop.</summary>
    public void LoopTeleportBy(float distance)
    {
        foreach (var puff in steamParticles) puff.LoopTeleportBy(distance);
    }

    protected override void OnStarted()
    {
        steamParticles = [.. Enumerable.Range(0, poolSize).Select(_ => new SteamParticle(steamParticlePrefab.Copy(isActive: false)))];
        puffPoint = train.DistanceTravelled;
    }

    protected override void OnLateUpdate()
    {
        var puffPosition = FindPuffPosition();
        foreach (var puff in steamParticles)
        {
            if (puff.IsFlying) puff.Step(puffPosition, train);
        }
        if (MathF.Abs(train.DistanceTravelled - puffPoint) <= 1 / burstsPerMeter) return;
        puffPoint = train.DistanceTravelled;
        BurstSteam();
    }

    /// <summary>Returns the spawn position of the steam: the top of the funnel, moved towards the camera.</summary>
    Vector3 FindPuffPosition()
    {
        var eye = Camera.GetCameraOf(this).Transform.Position;
        var funnelTop = steamBurster.Position;
        var steamPlane = DragPlane.CreateThrough(funnelTop.Add(z: steamZOffset));
        return GeometryClasses.GetPlaneAndRayIntersectionPoint(steamPlane, new(eye, (funnelTop - eye).Normalized()));
    }

    IEnumerator<Wait> Burst()
    {
        for (int i = 0; i < burstAmount; i++)
        {
            steamParticles[steamParticlePointer].Spawn(FindPuffPosition(), train, particleLifeTime, GameRandom.Range(minScale, maxScale));
            steamParticlePointer = (steamParticlePointer + 1) % steamParticles.Length;
            yield return Wait.NextFrame;
        }
    }
}
