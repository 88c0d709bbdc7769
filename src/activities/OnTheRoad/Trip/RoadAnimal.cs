using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Roadside animal whose species changes whenever its road tile is reused. Half of the time, the new species is one on the bingo card.
/// </summary>
public sealed class RoadAnimal : AbstractBingoItem
{
    /// <summary>Probability that the new species is picked from all species instead of the bingo card.</summary>
    const float RandomAnimalChance = .5f;

    static readonly int eatTrigger = Animator.Hash("Eat");

    /// <summary>Particle effect for the crumbs when the animal eats. Null if the animal cannot be fed.</summary>
    public ParticleSystem? eatParticle;

    /// <summary>Names of the animal calls, indexed by species.</summary>
    public List<string> callSounds = [];

    // Indices of the species that are on the bingo card.
    List<int> correctAnswers = [];

    float prevX = float.PositiveInfinity;

    public MobbiTouchInput TouchInput => Object.GetOrAdd<MobbiTouchInput>();

    /// <summary>Sets the animal's species by its zero-based index.</summary>
    public void SetAnimal(int type) => SetAppearance(type);

    public void SetUp() => SetAnimal(0);

    /// <summary>Changes the animal to a random species.</summary>
    public void ChangeAnimal()
    {
        bool isRandom = correctAnswers.Count == 0 || GameRandom.Happens(RandomAnimalChance);
        SetAnimal(isRandom ? GameRandom.Range(0, TypeCount) : GameRandom.Pick(correctAnswers));
    }

    /// <summary>Sets the indices of the species on the bingo card.</summary>
    public void SetCorrectAnswers(List<int> answers) => correctAnswers = answers;

    /// <summary>Makes the animal eat. The crumbs have random colours between the two given colours.</summary>
    public void Eat(RgbaColour skinColour, RgbaColour pulpColour)
    {
        animator?.SetTrigger(eatTrigger);
        if (eatParticle is null) return;
        eatParticle.StartColourChoices = [RgbaColour.Lerp(skinColour, pulpColour, GameRandom.NextValue)];
        eatParticle.Play();
    }

    /// <summary>Plays the call of the animal's current species.</summary>
    public void PlayCall()
    {
        if (ID < callSounds.Count) Sound.Play(callSounds[ID], Transform);
    }

    // Changes the animal's species when its road tile is reused. The road scrolls to the left, so a jump to the right means that the tile
    // was reused.
    protected override void OnUpdate()
    {
        float x = Transform.Position.X;
        bool hasWrappedAround = x > prevX;
        if (hasWrappedAround) ChangeAnimal();
        prevX = x;
    }
}
