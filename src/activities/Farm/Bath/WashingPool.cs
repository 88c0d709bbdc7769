using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Trough for washing the animals. While the suds are active, it emits soap bubbles at random intervals and when tapped.</summary>
public sealed class WashingPool : Component, IPointerClick
{
    public WashingBubbleEmitter bubbles = null!;
    public MobbiSuds suds = null!;
    public SplashEffect splash = null!;
    public WashingPoolSnapPeg waterPeg = null!;

    /// <summary>Number of bubble bursts that can still be heard.</summary>
    int audibleBursts;

    static BathTimeController Bath => BathTimeController.Instance!;

    public void EmitSomeBubbles(int amount)
    {
        Bath.PlaySFX(AudioId.BubbleSpawnLoop);
        audibleBursts++;
        CallAfter(amount * .5f, EndBurstSound);
        bubbles.BurstEmit(amount);
    }

    // Stops the sound of the bubbles only after the last burst, because bursts can overlap.
    void EndBurstSound()
    {
        audibleBursts--;
        if (audibleBursts == 0) Bath.StopSFX(AudioId.BubbleSpawnLoop);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        Bath.ResetTimeout();
        if (!suds.IsRunning) return;
        if (waterPeg.AttachedItem is BathTimeAnimal bather)
        {
            bather.Signal();
            return;
        }

        EmitSomeBubbles(GameRandom.Range(3, 6));
        splash.Burst(GameRandom.Range(8, 15), speedMultiplier: 5);
    }

    protected override void OnStarted() => CallEvery(5, OccasionalBubble);

    void OccasionalBubble()
    {
        if (suds.IsRunning && Bath.IsActiveScene && GameRandom.Happens(.25f)) EmitSomeBubbles(GameRandom.Range(1, 3));
    }
}
