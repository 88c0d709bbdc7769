namespace Mobbi.SchoolDays;

/// <summary>Component for the drawer of the cupboard, which emits confetti when opened.</summary>
public sealed class Drawer_CLAS : SlidingDrawer
{
    public ParticleSystem drawerConfetti = null!;

    public Drawer_CLAS()
    {
        ease = Ease.OutBounce.Evaluate;
        closedZ = -.261f;
        openZ = -.75f;
    }

    /// <summary>Closes the drawer of the cupboard immediately.</summary>
    public void Close() => drawer.LocalPosition = drawer.LocalPosition with { Z = closedZ };

    protected override void HandleOpened()
    {
        drawerConfetti.Play();
        Sound.PlayIfIdle(SFX.sd_mini_success, Transform);
    }
}
