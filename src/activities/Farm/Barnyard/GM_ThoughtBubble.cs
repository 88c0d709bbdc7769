using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>
/// An animal that can eat thinks of a food that is there, until somebody has eaten that. Any other food will do for it as well.
/// </summary>
public sealed class GM_ThoughtBubble : PictureBubble
{
    const float Interval = 10;

    /// <summary>In the order of <see cref="GM_Feeding.foodPrefabs"/>.</summary>
    public List<Texture> toughtBubbleFood = [];

    /// <summary>The z before the open doors. Thoughts from within the barn are shown there.</summary>
    public float furthestBack;

    /// <summary>From the head to the cloud, which leans to the nearer one of the walls between the doors.</summary>
    public Vector2 rise;

    /// <summary>The x of those walls.</summary>
    public float leftWall, rightWall;

    FarmCharacter? currentThinkingCharacter;

    /// <summary>What it thinks of.</summary>
    public Item? Wanted { get; private set; }

    /// <summary>Who thinks of it now.</summary>
    public FarmCharacter? Thinker => IsShown ? currentThinkingCharacter : null;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    bool CanBeMet => Wanted is { IsAlive: true, IsBeenEaten: false }
        && currentThinkingCharacter is { } thinker && GM_Feeding.CanEat(thinker);

    public void ShowThought(FarmCharacter animal, Item food)
    {
        currentThinkingCharacter = animal;
        Wanted = food;
        Follow(animal);
        Picture = toughtBubbleFood[food.kind];
        Reveal();
    }

    public void RemoveThought() => Pop();

    /// <summary>Somebody begins to think of it, if possible not the one who did last, unless another wish is open.</summary>
    public void OfferThought(Item food)
    {
        var hungry = Barnyard.Animals.FindAll(MayThink);
        var thinker = hungry.Except([currentThinkingCharacter]).RandomElement() ?? hungry.FirstOrDefault();
        if (!IsShown && thinker is not null) ShowThought(thinker, food);
    }

    protected override void OnStarted()
    {
        CallEvery(Interval, () =>
        {
            if (Barnyard.feeding.foods.FindAll(food => food is { IsBeenEaten: false, IsVisible: true }).RandomElement() is { } food)
                OfferThought(food);
        });
        Popped += () =>
        {
            if (Wanted is not null && currentThinkingCharacter?.HeldItem == Wanted) Run(Enjoy(currentThinkingCharacter, Wanted));
        };
    }

    protected override void OnLateUpdate()
    {
        if (IsShown && !CanBeMet) Pop();
        if (Thinker is { } thinker) Follow(thinker);
        base.OnLateUpdate();
    }

    // Nothing tastes as good as what one has thought of.
    static IEnumerator<Wait> Enjoy(FarmCharacter animal, Item food)
    {
        yield return Wait.While(() => food.IsAlive);
        animal.Giggle();
    }

    void Follow(FarmCharacter animal)
    {
        var head = animal.thoughtBubble.Position;
        Transform.Position = head.With(z: MathF.Min(head.Z, furthestBack));
        float wall = head.X < (leftWall + rightWall) / 2 ? leftWall : rightWall;
        Arrange(head.X > wall ? rise with { X = -rise.X } : rise);
    }

    static bool MayThink(FarmCharacter animal) =>
        animal is { IsAsleep: false, HeldItem: null } and not Rooster && GM_Feeding.CanEat(animal);
}
