using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Animal at the roadside. It changes its species whenever its tile of the road is reused. In half of the cases, it becomes one that the
/// bingo card asks for.
/// </summary>
public sealed class RoadAnimal : AbstractBingoItem
{
    /// <summary>Probability of a random species instead of one from the bingo card.</summary>
    const float RandomAnimalChance = .5f;

    static readonly int eat = Animator.Hash("Eat");

    /// <summary>Crumbs of the animal's food. Null if the animal cannot be fed.</summary>
    public ParticleSystem? eatParticle;

    /// <summary>Names of the animals' sounds, by species.</summary>
    public List<string> callSounds = [];

    // Species that the bingo card asks for.
    List<int> correctAnswers = [];

    float prevX = float.PositiveInfinity;

    public MobbiTouchInput TouchInput => Object.GetOrAdd<MobbiTouchInput>();

    /// <summary>Sets the species, as an index.</summary>
    public void SetAnimal(int type) => SetAppearance(type);

    public void SetUp() => SetAnimal(0);

    /// <summary>Changes the species at random.</summary>
    public void ChangeAnimal()
    {
        bool isRandom = correctAnswers.Count == 0 || Chance.Happens(RandomAnimalChance);
        SetAnimal(isRandom ? Chance.Range(0, TypeCount) : Chance.Pick(correctAnswers));
    }

    /// <summary>Sets the species that the bingo card asks for.</summary>
    public void SetCorrectAnswers(List<int> answers) => correctAnswers = answers;

    /// <summary>Makes the animal eat. The crumbs have a random colour between the two.</summary>
    public void Eat(Tint color1, Tint color2)
    {
        animator?.SetTrigger(eat);
        if (eatParticle is null) return;
        eatParticle.StartColours = [Tint.Lerp(color1, color2, Chance.Value)];
        eatParticle.Play();
    }

    /// <summary>Plays the sound of the current species.</summary>
    public void Call()
    {
        if (ID < callSounds.Count) Sound.Play(callSounds[ID], Transform);
    }

    // The road scrolls to the left. If the animal jumps to the right, its tile has been reused.
    protected override void OnUpdate()
    {
        float x = Transform.Position.X;
        if (x > prevX) ChangeAnimal();
        prevX = x;
    }
}
