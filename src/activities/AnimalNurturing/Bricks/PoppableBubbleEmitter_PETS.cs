namespace Mobbi.AnimalNurturing;

/// <summary>Emits soap bubbles for the player to pop.</summary>
public sealed class PoppableBubbleEmitter_PETS : Component
{
    const float emissionDelay = .2f;

    /// <summary>Inactive soap bubble prefab.</summary>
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
