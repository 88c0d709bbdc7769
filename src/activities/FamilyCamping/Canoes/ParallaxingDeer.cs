using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>A deer and her fawn on the bank, who kiss when they are tapped.</summary>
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

    // They may have been scrolled out of the picture in the middle of a kiss.
    protected override void OnEnabled() => SetReady(true);

    void SetReady(bool isReady)
    {
        babyDeerAnimatorHead.CanLookAround = isReady;
        deerAnimatorHead.CanLookAround = isReady;
        isTapReady = isReady;
        deerKiss.Object.IsActive = false;
    }
}
