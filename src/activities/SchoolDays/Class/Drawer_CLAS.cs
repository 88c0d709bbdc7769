namespace Mobbi.SchoolDays;

/// <summary>Sliding cupboard drawer that emits confetti when opened.</summary>
public sealed class Drawer_CLAS : SlidingDrawer
{
    public ParticleSystem drawerConfetti = null!;

    public Drawer_CLAS()
    {
        ease = Ease.OutBounce.Evaluate;
        closedZ = -.261f;
        openZ = -.75f;
    }

    /// <summary>Closes the drawer immediately, without an animation.</summary>
    public void Close() => drawer.LocalPosition = drawer.LocalPosition with { Z = closedZ };

    protected override void HandleOpened()
    {
        drawerConfetti.Play();
        Sound.PlayIfIdle(SFX.sd_mini_success, Transform);
    }
}
