namespace Mobbi;

/// <summary>Particle emitter for steam that rises from the upward-facing surfaces of a model, such as a pot or warm food.</summary>
public class Steam : Component
{
    // Number of randomly chosen vertices that are tested for an upward normal, before all vertices are tested in order.
    const int MaxAttempts = 40;

    // Multiplier of the emission rate at the start of a burst.
    const float BurstFactor = 5;

    // Duration of a burst, in seconds. In this time, the emission rate returns to normal.
    const float BurstTime = 1;

    /// <summary>Emitter mesh. Steam particles start at its upward-facing vertices.</summary>
    public Model? spawnMesh;

    /// <summary>Emission rate, in steam particles per second.</summary>
    public float rate = 5;

    public int poolSize = 10;

    /// <summary>Whether particles are simulated in world space, so that they stay behind when the object moves.</summary>
    public bool worldSpace = true;

    /// <summary>Prefab of a steam particle. Requires a <see cref="SteamParticle"/> component.</summary>
    public SceneObject steamParticlePrefab = null!;

    Coroutine? emission;
    Coroutine? rateChange;
    Vertex[] vertices = [];
    RoundRobin<SteamParticle> steamParticles = new([]);

    // Current emission rate, in steam particles per second.
    float tweenedRate = 1;

    protected override void OnStarted()
    {
        vertices = spawnMesh?[DetailLevel.Far].Vertices ?? [];
        steamParticles = new([.. Enumerable.Range(0, poolSize).Select(_ => CreateParticle())]);
        tweenedRate = rate;
    }

    SteamParticle CreateParticle()
    {
        var sceneObject = steamParticlePrefab.Copy(worldSpace ? null : Transform, isActive: true);
        if (worldSpace) sceneObject.MoveToScene(Object.Scene);
        var particle = sceneObject.Require<SteamParticle>();
        particle.SetRendererActive(false);
        return particle;
    }

    public void StartSteam() => Restart(ref emission, EmitParticles());

    IEnumerator<Wait> EmitParticles()
    {
        // The vertices are unknown until the component has started.
        if (vertices.Length == 0) yield return Wait.Until(() => vertices.Length > 0);
        while (true)
        {
            var particle = steamParticles.Next();
            particle.Transform.Position = GetRandomPointOnMeshWithNormalPointingUpIsh();
            particle.AnimateUp();
            yield return Wait.Seconds(1 / tweenedRate);
        }
    }

    /// <summary>
    /// Returns the position of a random upward-facing vertex of the emitter mesh, in world space. If there is none, returns the vertex that
    /// comes closest.
    /// </summary>
    public Vector3 GetRandomPointOnMeshWithNormalPointingUpIsh() => Transform.PointToWorld(PickUpwardVertex().Position);

    Vertex PickUpwardVertex()
    {
        for (int attempt = 0; attempt < MaxAttempts; attempt++)
        {
            var vertex = GameRandom.Pick(vertices);
            if (FacesUp(vertex)) return vertex;
        }
        foreach (var vertex in vertices)
            if (FacesUp(vertex)) return vertex;
        return vertices.MaxBy(GetNormalY);
    }

    bool FacesUp(Vertex vertex) => GetNormalY(vertex) >= 0;

    // Returns the y component of a vertex normal in world space, which is positive if the surface faces up.
    float GetNormalY(Vertex vertex) => Transform.DirectionToWorld(vertex.Normal).Y;

    /// <summary>Starts the steam with a burst: the emission rate is increased, and returns to normal within a second.</summary>
    public void Burst()
    {
        Over(ref rateChange, BurstTime, progress => tweenedRate = rate * float.Lerp(BurstFactor, 1, Easing.Quadratic.In(progress)));
        StartSteam();
    }

    /// <summary>Stops emitting steam. Existing particles keep rising.</summary>
    public void StopSteam() => emission?.Stop();

    // Particles in world space are not children of this object, so they must be destroyed separately.
    protected override void OnDestroyed()
    {
        foreach (var particle in steamParticles.Items)
            if (particle.IsAlive()) particle.Object.Destroy();
    }
}
