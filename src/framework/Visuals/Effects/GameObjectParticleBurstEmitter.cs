namespace Mobbi;

/// <summary>
/// Emits a burst of particles that are instances of a prefab, such as bubbles or drops. Each instance must remove itself.
/// </summary>
public class GameObjectParticleBurstEmitter : Component
{
    public SceneObject particlePrefab = null!;

    /// <summary>Interval between two particles of a burst, in seconds.</summary>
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
