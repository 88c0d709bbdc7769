using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>Peg in the washing trough, for one animal at a time. While the suds are active, they cover the animal.</summary>
public sealed class WashingPoolSnapPeg : BaseSnapPeg
{
    public WashingPool pool = null!;
    public ScreenSplatEffect screenSplash = null!;

    /// <summary>Makes the animal in the washing trough splash. Has no effect if the trough is empty.</summary>
    public void Signal()
    {
        if (AttachedItem is null) return;
        pool.EmitSomeBubbles(GameRandom.Range(2, 4));
        pool.splash.Burst(GameRandom.Range(5, 25), speedMultiplier: 5);
    }

    public override void AnimalDragAttached(ISnappable item)
    {
        base.AnimalDragAttached(item);
        if (!pool.suds.IsRunning) return;
        pool.EmitSomeBubbles(2);
        BathTimeController.Instance.PlaySFX(AudioId.BathSplash);
        if (item is BathTimeAnimal animal) Lather(animal);
    }

    void Lather(BathTimeAnimal animal)
    {
        screenSplash.ShowSplat(animal.SplashStrength, ScreenSplatEffect.WaterColor);
        EmitDrops(animal.SplashStrength);
        animal.coat.SudsAmount = 1;
    }

    void EmitDrops(MudPuddle.SplashStrength strength)
    {
        switch (strength)
        {
            case MudPuddle.SplashStrength.Medium:
                pool.splash.Burst(GameRandom.Range(5, 10), speedMultiplier: 4);
                break;
            case MudPuddle.SplashStrength.Strong:
                pool.splash.Burst(GameRandom.Range(15, 25), speedMultiplier: 7);
                break;
        }
    }
}
