namespace Mobbi.PobblesBoat;

/// <summary>
/// Animated water texture made of metaballs that grow and shrink. Rendered by a separate camera, and tileable horizontally.
/// </summary>
public class WaterSurfaceEffect : Component
{
    // Fraction of its lifetime during which a metaball grows. Afterwards, the metaball shrinks.
    const float GrowthFraction = .333f;

    // Distance from the centre of the texture beyond which a metaball can overlap an edge, as a fraction of the width.
    const float WrapMargin = .25f;

    // Minimum height of a metaball, as a fraction of the texture's height.
    const float MinHeight = .25f;

    // Range of the metaballs' heights above the minimum, as a fraction of the texture's height. Low positions are more frequent.
    const float HeightRange = .5f;

    // Simulated time with which the effect is prewarmed, as a fraction of the lifetime of a metaball.
    const float PrewarmFraction = .5f;

    /// <summary>Orthographic camera that renders the metaballs to the texture.</summary>
    public Camera renderTextureCamera = null!;

    /// <summary>Prefab of a metaball.</summary>
    public SceneObject metaBallPrefab = null!;

    /// <summary>Spawn rate, in metaballs per second.</summary>
    public float spawnRate = 10;

    /// <summary>Lifetime of a metaball, in seconds.</summary>
    public float lifeTime = 5;

    /// <summary>Whether to prewarm the effect, so that it starts with metaballs of different sizes.</summary>
    public bool prewarm = true;

    /// <summary>Playback speed multiplier of the effect.</summary>
    public float timeScale = 1;

    public int maxParticles = 200;

    RoundRobin<Metaball> metaBalls = new([]);

    // Size of the area that the camera of the render texture shows, in units.
    Vector2 camSize;

    // Time since the last metaball was created, in seconds.
    float pollTime;

    protected override void OnStarted()
    {
        var camera = renderTextureCamera;
        camSize = 2 * (camera.OrthographicSize ?? 1) * new Vector2(camera.Aspect, 1);
        var pool = new Metaball[maxParticles];
        for (int i = 0; i < pool.Length; i++) pool[i] = new(metaBallPrefab.Copy(camera.Transform, isActive: false));
        metaBalls = new(pool);
        pollTime = prewarm ? lifeTime * PrewarmFraction * timeScale : 0;
    }

    protected override void OnUpdate()
    {
        float interval = 1 / spawnRate;
        pollTime += Time.Delta * timeScale;
        while (pollTime > interval)
        {
            pollTime -= interval;
            SpawnNewMetaball(pollTime);
        }
    }

    /// <summary>
    /// Spawns a metaball at a random position. Near an edge of the texture, also spawns a copy at the opposite edge, so that the texture
    /// tiles.
    /// </summary>
    /// <param name="prewarmTime">Initial age of the metaball, in seconds.</param>
    public void SpawnNewMetaball(float prewarmTime)
    {
        float random = GameRandom.NextValue;
        float x = GameRandom.Range(-camSize.X / 2, camSize.X / 2);
        float y = camSize.Y * (MinHeight + HeightRange * random * random - .5f);
        SpawnAt(new(x, y), prewarmTime);
        // A metaball that overlaps an edge must also be visible at the opposite edge, so that the texture tiles.
        bool overlapsEdge = MathF.Abs(x) > WrapMargin * camSize.X;
        float oppositeX = x <= 0 ? x + camSize.X : x - camSize.X;
        if (overlapsEdge) SpawnAt(new(oppositeX, y), prewarmTime);
    }

    void SpawnAt(Vector2 position, float prewarmTime)
    {
        var metaball = metaBalls.Next();
        Restart(ref metaball.Animation, AnimateMetaball(metaball.Object, new(position, renderTextureCamera.FarPlane / 2), prewarmTime));
    }

    IEnumerator<Wait> AnimateMetaball(SceneObject metaball, Vector3 position, float prewarmTime)
    {
        metaball.Transform.LocalPosition = position;
        metaball.IsActive = true;
        float startAge = prewarmTime / lifeTime;
        yield return Over((lifeTime - prewarmTime) / timeScale, progress =>
        {
            float age = Blend.Lerp(startAge, 1, progress);
            metaball.Transform.LocalScale = new(camSize.Y * Easing.Quadratic.InOut(GetSize(age)));
        });
        metaball.IsActive = false;
    }

    // Returns the size of a metaball as a fraction of its maximum size. Its age is a fraction of its lifetime.
    static float GetSize(float age) => age < GrowthFraction ? age / GrowthFraction : (1 - age) / (1 - GrowthFraction);

    // The coroutines that would hide the metaballs have stopped, so hide them here.
    protected override void OnDisabled()
    {
        foreach (var metaball in metaBalls.Items)
            if (metaball.Object.IsAlive()) metaball.Object.IsActive = false;
    }

    sealed class Metaball(SceneObject sceneObject)
    {
        public SceneObject Object => sceneObject;

        /// <summary>Coroutine that makes the metaball grow and shrink.</summary>
        public Coroutine? Animation;
    }
}
