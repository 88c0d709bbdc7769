namespace Mobbi;

/// <summary>Creates copies of a prefab one after the other, such as bubbles or drops. The copies must remove themselves.</summary>
public class GameObjectParticleBurstEmitter : Component
{
    public SceneObject particlePrefab = null!;

    /// <summary>Interval between two copies, in seconds.</summary>
    public float emissionDelay = .2f;

    public void BurstEmit(int amount) => RunCoroutine(Emit(amount));

    IEnumerator<Wait> Emit(int amount)
    {
        var emitDelay = Wait.Seconds(emissionDelay);
        for (int i = 0; i < amount; i++)
        {
            particlePrefab.Copy(Transform, isActive: true);
            yield return emitDelay;
        }
    }
}
