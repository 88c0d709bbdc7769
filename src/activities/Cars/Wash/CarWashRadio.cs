namespace Mobbi.Cars;

/// <summary>Car wash radio that the player turns on and off with a tap. It dances to its music.</summary>
public sealed class CarWashRadio : AbstractTappable
{
    public ParticleSystem musicalNotes = null!;
    public Animator anim = null!;
    public SoundSource music = null!;

    public bool IsOn { get; private set; }

    public void TurnOff()
    {
        IsOn = false;
        anim.SetBool("Playing", false);
        musicalNotes.Stop();
        music.Stop();
    }

    protected override void HandleTap()
    {
        if (IsOn)
        {
            TurnOff();
            return;
        }
        IsOn = true;
        anim.SetBool("Playing", true);
        anim.SetTrigger("TurnedOn");
        musicalNotes.Play();
        music.Play();
    }
}
