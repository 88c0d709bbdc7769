namespace Mobbi.AirplaneAdventures;

/// <summary>Seagull that crosses the sky, and turns a somersault when tapped.</summary>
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
