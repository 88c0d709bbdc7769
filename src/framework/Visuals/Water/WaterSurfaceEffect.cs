namespace Mobbi.PobblesBoat;

/// <summary>
/// Blobs that grow and shrink before a camera of their own, whose picture shimmers like water. Its left and right edge fit together.
/// </summary>
public class WaterSurfaceEffect : Component
{
    // The share of its life in which a blob grows. Then it shrinks.
    const float Growing = .333f;

    /// <summary>Flat, with a render texture.</summary>
    public Camera renderTextureCamera = null!;

    public SceneObject metaBallPrefab = null!;

    /// <summary>Blobs a second.</summary>
    public float spawnRate = 10;

    /// <summary>Seconds that each of them lives.</summary>
    public float lifeTime = 5;

    /// <summary>Begins with the water in full motion.</summary>
    public bool prewarm = true;

    public float timeScale = 1;

    public int maxParticles = 200;

    SceneObject[] metaBalls = [];

    // One for each blob.
    Coroutine?[] lives = [];
    Vector2 camSize;
    Vector3 localMin;
    Vector3 localMax;
    float pollTime;
    int metaballPointer;

    /// <param name="prewarmTime">How old the blob is already.</param>
    public void SpawnNewMetaball(float prewarmTime)
    {
        float height = Chance.Value;
        Vector3 pos = new(Chance.Range(localMin.X, localMax.X), localMin.Y + camSize.Y * (.25f + .5f * height * height), localMin.Z);
        SpawnNext(pos, prewarmTime);
        // What crosses an edge comes in at the other one.
        if (MathF.Abs(pos.X) > .25f * camSize.X) SpawnNext(pos.Add(x: pos.X <= 0 ? camSize.X : -camSize.X), prewarmTime);
    }

    protected override void OnStarted()
    {
        var camera = renderTextureCamera;
        metaBalls = [.. Enumerable.Range(0, maxParticles).Select(_ => metaBallPrefab.Copy(camera.Transform, isActive: false))];
        lives = new Coroutine?[maxParticles];
        camSize = 2 * (camera.OrthographicSize ?? 1) * new Vector2(camera.Aspect, 1);
        localMin = new(-camSize / 2, camera.Far / 2);
        localMax = new(camSize / 2, camera.Far / 2);
        pollTime = prewarm ? lifeTime * .5f * timeScale : 0;
    }

    // Its blobs stay as they are when their routines end.
    protected override void OnDisabled()
    {
        foreach (var blob in metaBalls)
            if (blob.IsAlive()) blob.IsActive = false;
    }

    protected override void OnUpdate()
    {
        for (pollTime += Time.Delta * timeScale; pollTime > 1 / spawnRate;)
        {
            pollTime -= 1 / spawnRate;
            SpawnNewMetaball(pollTime);
        }
    }

    void SpawnNext(Vector3 pos, float prewarmTime)
    {
        metaballPointer = (metaballPointer + 1) % metaBalls.Length;
        Restart(ref lives[metaballPointer], AnimateMetaball(metaBalls[metaballPointer], pos, prewarmTime));
    }

    IEnumerator<Wait> AnimateMetaball(SceneObject metaball, Vector3 pos, float prewarmTime)
    {
        metaball.Transform.LocalPosition = pos;
        metaball.IsActive = true;
        float lived = prewarmTime / lifeTime;
        yield return Over((lifeTime - prewarmTime) / timeScale, progress =>
        {
            float age = Blend.Lerp(lived, 1, progress);
            float size = age < Growing ? age / Growing : (1 - age) / (1 - Growing);
            metaball.Transform.LocalScale = new(camSize.Y * Easing.Quadratic.InOut(size));
        });
        metaball.IsActive = false;
    }
}
