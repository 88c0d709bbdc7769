namespace Mobbi.Farm;

/// <summary>Emits soap bubbles from the washing trough one after another.</summary>
public sealed class WashingBubbleEmitter : Component
{
    const float EmitDelay = .2f;

    public IPrefab bubblePrefab = null!;

    public void BurstEmit(int amount) => RunCoroutine(EmitRoutine(amount));

    IEnumerator<Wait> EmitRoutine(int amount)
    {
        for (int i = 0; i < amount; i++)
        {
            bubblePrefab.Instantiate(Transform).Transform.LocalScale = default;
            yield return Wait.Seconds(EmitDelay);
        }
    }
}
