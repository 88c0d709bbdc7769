namespace Mobbi.SpaceExplorers;

/// <summary>Pug astronaut on the planet, who floats down with closed eyes, barks and flicks its ears.</summary>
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
        const int FlickCount = 3;
        const float FlickInterval = 1.35f;
        animator.SetBool("EyesOpen", false);
        for (int flick = 0; flick < FlickCount; flick++)
        {
            animalEars.RandomEarFlick();
            yield return Wait.Seconds(FlickInterval);
        }
        animator.SetBool("EyesOpen", true);
    }
}
