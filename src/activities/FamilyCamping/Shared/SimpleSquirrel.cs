namespace Mobbi.FamilyCamping;

/// <summary>A squirrel that giggles, jumps or dances when it is tapped.</summary>
public class SimpleSquirrel : Component, IPointerClick
{
    static readonly string[] reactions = ["TapReact", "Jump", "Happy"];

    public Animator anim = null!;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        string reaction = Chance.Pick(reactions);
        anim.SetTrigger(reaction);
        Run(Utils.ResetTrigger(anim, reaction, .15f));
        Sound.Restart("vo_squirrel", Transform);
    }
}
