namespace Mobbi.TrainSetGo;

/// <summary>Two flowers in one pot that spin at a tap, the upper one twice as fast.</summary>
public class TappableFlower_PSTP : AbstractTappable
{
    public Transform? topFlower, bottomFlower;

    bool isFlowerSpinning;

    public void HandleOnTouchFlower()
    {
        if (isFlowerSpinning) return;
        isFlowerSpinning = true;
        Sound.PlayAgain(Audio_TrainSetGo.SFX.tsg_flower_spin, Transform);
        Spin(topFlower!, 720);
        Spin(bottomFlower!, 360).WhenDone(() => isFlowerSpinning = false);
    }

    protected override void HandleTap() => HandleOnTouchFlower();

    // By so much, not to there: a flower that has come to rest a hair before 360 would hardly move.
    static Glide Spin(Transform flower, float degrees) => flower.SpinBy(new(0, degrees, 0), 1);
}
