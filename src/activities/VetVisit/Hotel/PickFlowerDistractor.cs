using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Two flowers, one above the other, used as a distractor in the pet hotel. They spin at different speeds when tapped.</summary>
sealed class PickFlowerDistractor() : PickProp(SFX.avet_decoy_flower_spin)
{
    public Transform bottomFlower = null!;
    public Transform topFlower = null!;

    Coroutine? bottomSpin;
    Coroutine? topSpin;

    protected override void HandleTap()
    {
        TriggerSurprise();
        Spin(ref bottomSpin, bottomFlower);
        Spin(ref topSpin, topFlower);
    }

    void Spin(ref Coroutine? spin, Transform flower)
    {
        float startAngle = flower.LocalEulerAngles.Y;
        float spinAngle = GameRandom.Range(360, 1440f);
        float seconds = GameRandom.Range(1, 2f);
        Over(ref spin, seconds,
            progress => flower.LocalEulerAngles = new(0, startAngle + spinAngle * Easing.Sinusoidal.InOut(progress), 0));
    }
}
