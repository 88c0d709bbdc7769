namespace Mobbi.AnimalNurturing;

/// <summary>Component that creates soap bubbles, which the player can pop, at regular intervals.</summary>
public sealed class PoppableBubbleEmitter_PETS : Component
{
    const float emissionDelay = .2f;

    /// <summary>Inactive prefab of the soap bubbles.</summary>
    public PoppableBubble_PETS poppableBubblePrefab = null!;

    Coroutine? emitting;

    public void Play() => Restart(ref emitting, Emit());

    public void Stop() => emitting?.Stop();

    IEnumerator<Wait> Emit()
    {
        while (true)
        {
            poppableBubblePrefab.Object.Copy(Transform, isActive: true);
            yield return Wait.Seconds(emissionDelay);
        }
    }
}
