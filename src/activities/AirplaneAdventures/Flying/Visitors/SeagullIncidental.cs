namespace Mobbi.AirplaneAdventures;

/// <summary>A seagull that crosses the sky and turns a somersault when it is tapped.</summary>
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
