using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Shower curtain in the train wash. Each tap swings it up or back down.</summary>
public class WashCloth_TWSH : AbstractTappable
{
    public static readonly Vector3 Down = new(0, -90, 0);
    public static readonly Vector3 Upright = new(0, -90, -90);

    public float moveDuration = .5f;

    bool isUpright;
    bool isAnimating;

    protected override void HandleTap()
    {
        if (isAnimating) return;
        StopSoundOnTransform(SFX.tsg_barrier_open, Transform);
        PlaySoundOnTransform(isUpright ? SFX.tsg_barrier_close : SFX.tsg_barrier_open, Transform);
        Sound.Restart(SFX.tsg_cloth_movement, Transform);
        isAnimating = true;
        Transform.RotateTo(isUpright ? Down : Upright, moveDuration).WithEase(Ease.OutBounce).WhenDone(() =>
        {
            isAnimating = false;
            isUpright = !isUpright;
        });
    }
}
