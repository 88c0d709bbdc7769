namespace Mobbi;

/// <summary>
/// Particle emitter that instantiates a prefab for each particle of a burst, such as a bubble or drop. The instances must destroy
/// themselves.
/// </summary>
public class GameObjectParticleBurstEmitter : Component
{
    public SceneObject particlePrefab = null!;

    /// <summary>Delay between the particles of a burst, in seconds.</summary>
    public float emissionDelay = .2f;

    public void BurstEmit(int amount) => RunCoroutine(Emit(amount));

    IEnumerator<Wait> Emit(int amount)
    {
        var delay = Wait.Seconds(emissionDelay);
        for (int i = 0; i < amount; i++)
        {
            particlePrefab.Copy(Transform, isActive: true);
            yield return delay;
        }
    }
}
