using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>Pair of flowers that spin when tapped, the upper one twice as fast. See <see cref="PotOfFlowers{T}"/>.</summary>
public class SpinningFlowers : AbstractTappable
{
    public Transform topFlower = null!;
    public Transform bottomFlower = null!;

    public string spinSound = "sfx_default_harp_gliss_short";

    bool isFlowerSpinning;

    public void SpinFlowers()
    {
        if (isFlowerSpinning) return;
        isFlowerSpinning = true;
        Sound.Restart(spinSound, Transform);
        Spin(topFlower, 720);
        Spin(bottomFlower, 360).WhenDone(() => isFlowerSpinning = false);
    }

    protected override void HandleTap() => SpinFlowers();

    // Spins a flower by an angle relative to its current rotation, so that it always completes the turn, even after an inexact stop.
    static Tweener Spin(Transform flower, float degrees) => flower.SpinBy(new(0, degrees, 0), seconds: 1);
}
