namespace Mobbi;

/// <summary>Puffs of steam that rise from wherever the surface of a thing faces up: pots, ovens, warm food.</summary>
public class Steam : Component
{
    // How often it looks for a place that faces up, before it takes the best one.
    const int MaxAttempts = 40;

    /// <summary>The shape whose points let steam out.</summary>
    public Model? spawnMesh;

    /// <summary>Puffs a second.</summary>
    public float rate = 5;

    public int poolSize = 10;

    /// <summary>Whether puffs stay behind when the thing moves on.</summary>
    public bool worldSpace = true;

    /// <summary>The <see cref="SteamParticle"/> that all are copied from.</summary>
    public SceneObject steamParticlePrefab = null!;

    Coroutine? puffing;
    Coroutine? easing;
    Vertex[] verts = [];
    SteamParticle[] steamParticles = [];
    float tweenedRate = 1;
    int pointer;

    public void StartSteam() => Restart(ref puffing, Puff());

    /// <summary>Puffs that are in the air go on rising.</summary>
    public void StopSteam() => puffing?.Stop();

    /// <summary>Five times as much at first, and within a second as much as usual.</summary>
    public void Burst()
    {
        Over(ref easing, 1, progress => tweenedRate = rate * (5 - 4 * Easing.Quadratic.In(progress)));
        StartSteam();
    }

    /// <summary>In the world. Some things have no such point: then it is the one that faces up most.</summary>
    public Vector3 GetRandomPointOnMeshWithNormalPointingUpIsh()
    {
        var best = verts[0];
        float max = float.MinValue;
        for (int i = 0; i < MaxAttempts && max < 0; i++) Try(Chance.Pick(verts));
        for (int i = 0; i < verts.Length && max < 0; i++) Try(verts[i]);
        return Transform.PointToWorld(best.Position);

        void Try(in Vertex vertex)
        {
            float up = Transform.DirectionToWorld(vertex.Normal).Y;
            if (up > max)
            {
                best = vertex;
                max = up;
            }
        }
    }

    protected override void OnStarted()
    {
        verts = spawnMesh?[DetailLevel.Far].Vertices ?? [];
        steamParticles = new SteamParticle[poolSize];
        for (int i = 0; i < poolSize; i++)
        {
            var puff = steamParticlePrefab.Copy(worldSpace ? null : Transform, isActive: true);
            if (worldSpace) puff.MoveTo(Object.Scene);
            steamParticles[i] = puff.Require<SteamParticle>();
            steamParticles[i].SetRendererActive(false);
        }
        tweenedRate = rate;
    }

    // Puffs of its own that live in the scene would stay behind.
    protected override void OnDestroyed()
    {
        foreach (var puff in steamParticles)
            if (puff.IsAlive()) puff.Object.Destroy();
    }

    IEnumerator<Wait> Puff()
    {
        // Asked before its start, it does not know yet where steam comes out.
        if (verts.Length == 0) yield return Wait.Until(() => verts.Length > 0);
        while (true)
        {
            var puff = steamParticles[pointer];
            puff.Transform.Position = GetRandomPointOnMeshWithNormalPointingUpIsh();
            puff.AnimateUp();
            pointer = (pointer + 1) % poolSize;
            yield return Wait.Seconds(1 / tweenedRate);
        }
    }
}
