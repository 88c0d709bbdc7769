using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>
/// Thought bubble with the food that an animal wants. Disappears when the food is gone. The animal accepts any other food too.
/// </summary>
public sealed class GM_ThoughtBubble : PictureBubble
{
    const float Interval = 10;

    /// <summary>Pictures for the thought bubble, in the same order as <see cref="GM_Feeding.foodPrefabs"/>.</summary>
    public List<Texture> toughtBubbleFood = [];

    /// <summary>
    /// Maximum z coordinate of the thought bubble. Keeps it in front of the open barn doors, even for animals inside the barn.
    /// </summary>
    public float maxZ;

    /// <summary>
    /// Offset of the thought bubble from the animal's head. Mirrored if necessary to place the bubble in front of the nearest wall between
    /// the doors.
    /// </summary>
    public Vector2 bubbleOffset;

    /// <summary>X coordinate of the wall to the left of the barn's main door.</summary>
    public float leftWall;

    /// <summary>X coordinate of the wall to the right of the barn's main door.</summary>
    public float rightWall;

    FarmCharacter? currentThinkingCharacter;

    /// <summary>Food in the latest thought bubble. Null until the first bubble is shown.</summary>
    public Item? WantedFood { get; private set; }

    /// <summary>Animal with the thought bubble, or null while no bubble is shown.</summary>
    public FarmCharacter? Thinker => IsShown ? currentThinkingCharacter : null;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    bool CanEatWantedFood => WantedFood is { IsAlive: true, IsBeenEaten: false }
        && currentThinkingCharacter is { } thinker && GM_Feeding.CanEat(thinker);

    protected override void OnStarted()
    {
        CallEvery(Interval, ShowRandomThought);
        Popped += GiggleIfFulfilled;
    }

    void ShowRandomThought()
    {
        var offered = Barnyard.feeding.foods.FindAll(food => food is { IsBeenEaten: false, IsVisible: true });
        if (offered.RandomElement() is { } food) ShowThoughtOfFood(food);
    }

    /// <summary>
    /// Shows an item of food in a thought bubble for a random hungry animal, if possible not the same one as last time. Has no effect while
    /// a bubble is shown.
    /// </summary>
    public void ShowThoughtOfFood(Item food)
    {
        var thinker = PickThinker();
        if (!IsShown && thinker is not null) ShowThought(thinker, food);
    }

    // Returns a random hungry animal, or null if there is none. Returns the last one only if no other animal is hungry.
    FarmCharacter? PickThinker()
    {
        var hungry = Barnyard.Animals.FindAll(CanThink);
        var others = hungry.Except([currentThinkingCharacter]);
        return others.RandomElement() ?? hungry.FirstOrDefault();
    }

    static bool CanThink(FarmCharacter animal) =>
        animal is { IsAsleep: false, HeldItem: null } and not Rooster && GM_Feeding.CanEat(animal);

    public void ShowThought(FarmCharacter animal, Item food)
    {
        currentThinkingCharacter = animal;
        WantedFood = food;
        Follow(animal);
        Picture = toughtBubbleFood[food.kind];
        Reveal();
    }

    protected override void OnLateUpdate()
    {
        if (IsShown && !CanEatWantedFood) Pop();
        if (Thinker is { } thinker) Follow(thinker);
        base.OnLateUpdate();
    }

    void Follow(FarmCharacter animal)
    {
        var head = animal.thoughtBubble.Position;
        Transform.Position = head.With(z: MathF.Min(head.Z, maxZ));
        float wall = head.X < (leftWall + rightWall) / 2 ? leftWall : rightWall;
        ArrangePuffs(head.X > wall ? bubbleOffset with { X = -bubbleOffset.X } : bubbleOffset);
    }

    public void RemoveThought() => Pop();

    void GiggleIfFulfilled()
    {
        if (WantedFood is not { } food || currentThinkingCharacter is not { } animal) return;
        if (animal.HeldItem == food) RunCoroutine(GiggleAfterEating(animal, food));
    }

    // Coroutine in which an animal giggles after eating the food from its thought bubble.
    static IEnumerator<Wait> GiggleAfterEating(FarmCharacter animal, Item food)
    {
        yield return Wait.While(() => food.IsAlive);
        animal.Giggle();
    }
}
