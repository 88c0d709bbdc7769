using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Deer and fawn on the riverbank that kiss when tapped.</summary>
public sealed class ParallaxingDeer : Component, IPointerClick
{
    public Animator deerAnimator = null!;
    public Animator babyDeerAnimator = null!;
    public MobbiCharacterHead deerAnimatorHead = null!;
    public MobbiCharacterHead babyDeerAnimatorHead = null!;
    public RisingHeart deerKiss = null!;

    bool isTapReady = true;

    public void Kiss()
    {
        if (!isTapReady) return;
        SetReady(false);
        deerAnimatorHead.ResetNeckRotations();
        babyDeerAnimatorHead.ResetNeckRotations();
        deerAnimator.SetTrigger("Kiss");
        babyDeerAnimator.SetTrigger("Kiss");
        Sound.Play("vo_deer", Transform);
        After(.4f, () => deerKiss.Object.IsActive = true);
        After(5, () => SetReady(true));
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => Kiss();

    // The deer may have been deactivated outside the view in the middle of a kiss.
    protected override void OnEnabled() => SetReady(true);

    void SetReady(bool isReady)
    {
        babyDeerAnimatorHead.CanLookAround = isReady;
        deerAnimatorHead.CanLookAround = isReady;
        isTapReady = isReady;
        deerKiss.Object.IsActive = false;
    }
}
