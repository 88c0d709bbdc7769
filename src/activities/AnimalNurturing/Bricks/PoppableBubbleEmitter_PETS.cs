namespace Mobbi.AnimalNurturing;

/// <summary>Lets bubbles rise one after another, the first at once.</summary>
public sealed class PoppableBubbleEmitter_PETS : Component
{
    const float emissionDelay = .2f;

    /// <summary>Switched off, and copied for each bubble.</summary>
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
