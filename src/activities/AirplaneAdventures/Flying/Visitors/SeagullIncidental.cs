namespace Mobbi.AirplaneAdventures;

/// <summary>Flies as the far plane does, and bounces at a tap.</summary>
public sealed class SeagullIncidental : AirplaneIncidental
{
    public Animator anim = null!;

    protected override void OnStarted() => anim.SetBool("isFlying", true);

    protected override void HandleTap()
    {
        anim.SetTrigger("Bounce");
        Sound.Play("seagull", Transform);
    }
}
