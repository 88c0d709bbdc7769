namespace Mobbi.SpaceExplorers;

/// <summary>Component for a pug astronaut, which floats down with closed eyes, barks and flicks its ears.</summary>
public sealed class PugWalkingAstronaut : WalkingAstronaut
{
    public AbstractAnimalEars animalEars = null!;

    public override void Wave()
    {
        animalEars.RandomEarFlick();
        Sound.RaiseEvent("Pug_Bark", Transform);
        base.Wave();
    }

    protected override void HandleFloat()
    {
        base.HandleFloat();
        RunCoroutine(CloseEyesAndFlickEars());
    }

    IEnumerator<Wait> CloseEyesAndFlickEars()
    {
        animator.SetBool("EyesOpen", false);
        for (int i = 0; i < 3; i++)
        {
            animalEars.RandomEarFlick();
            yield return Wait.Seconds(1.35f);
        }
        animator.SetBool("EyesOpen", true);
    }
}
