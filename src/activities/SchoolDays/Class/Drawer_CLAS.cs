namespace Mobbi.SchoolDays;

/// <summary>A drawer full of confetti.</summary>
public sealed class Drawer_CLAS : SlidingDrawer
{
    public ParticleSystem drawerConfetti = null!;

    public Drawer_CLAS()
    {
        ease = Ease.OutBounce.At;
        shutZ = -.261f;
        openZ = -.75f;
    }

    public void Shut() => drawer.LocalPosition = drawer.LocalPosition with { Z = shutZ };

    public override void OnPointerClick(PointerEvent finger)
    {
        SceneController_CLAS.Instance.ResetTimeout();
        base.OnPointerClick(finger);
    }

    protected override void HandleOpened()
    {
        drawerConfetti.Play();
        Sound.PlayOnce(SFX.sd_mini_success, Transform);
    }
}
