namespace Mobbi;

/// <summary>Lets whole objects out, one after the other: bubbles, drops and the like. They end by themselves.</summary>
public class GameObjectParticleBurstEmitter : Component
{
    public SceneObject particlePrefab = null!;

    /// <summary>Seconds from one to the next.</summary>
    public float emissionDelay = .2f;

    public void BurstEmit(int amount) => Run(Emit(amount));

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
