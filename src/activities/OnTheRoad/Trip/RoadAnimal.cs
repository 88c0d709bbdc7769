using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>
/// An animal at the roadside. Each time that the road brings it round it is another one, and every second time one that the bingo card asks
/// for.
/// </summary>
public sealed class RoadAnimal : AbstractBingoItem
{
    const float RandomAnimalChance = .5f;

    static readonly int eat = Animator.Hash("Eat");

    public ParticleSystem? eatParticle;

    /// <summary>What each of its looks says.</summary>
    public List<string> callSounds = [];

    List<int> correctAnswers = [];
    float prevX = float.PositiveInfinity;

    public MobbiTouchInput TouchInput => Object.GetOrAdd<MobbiTouchInput>();

    public void SetAnimal(int type) => SetAppearance(type);

    public void SetUp() => SetAnimal(0);

    /// <summary>Becomes another one.</summary>
    public void ChangeAnimal() =>
        SetAnimal(correctAnswers.Count == 0
        || Chance.Happens(RandomAnimalChance) ? Chance.Range(0, TypeCount) : Chance.Pick(correctAnswers));

    public void SetCorrectAnswers(List<int> answers) => correctAnswers = answers;

    public void Eat(Tint color1, Tint color2)
    {
        animator?.SetTrigger(eat);
        if (eatParticle is null) return;
        eatParticle.StartColours = [Tint.Lerp(color1, color2, Chance.Value)];
        eatParticle.Play();
    }

    public void Call()
    {
        if (ID < callSounds.Count) Sound.Play(callSounds[ID], Transform);
    }

    protected override void OnUpdate()
    {
        float x = Transform.Position.X;
        if (x > prevX) ChangeAnimal();
        prevX = x;
    }
}
