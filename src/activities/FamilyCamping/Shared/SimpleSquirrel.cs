namespace Mobbi.FamilyCamping;

/// <summary>Squirrel that giggles, jumps or dances when tapped.</summary>
public class SimpleSquirrel : Component, IPointerClick
{
    static readonly string[] reactions = ["TapReact", "Jump", "Happy"];

    public Animator anim = null!;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        string reaction = GameRandom.Pick(reactions);
        anim.SetTrigger(reaction);
        RunCoroutine(Utils.ResetTrigger(anim, reaction, delay: .15f));
        Sound.Restart("vo_squirrel", Transform);
    }
}
