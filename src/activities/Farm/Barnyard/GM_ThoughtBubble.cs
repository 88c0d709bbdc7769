using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>
/// Thought bubble with a food that an animal would like to eat. It is shown until the food is gone. The animal also accepts any other food.
/// </summary>
public sealed class GM_ThoughtBubble : PictureBubble
{
    const float Interval = 10;

    /// <summary>Pictures of the foods, in the order of <see cref="GM_Feeding.foodPrefabs"/>.</summary>
    public List<Texture> toughtBubbleFood = [];

    /// <summary>
    /// Maximum z coordinate of the bubble, just in front of the open doors. Keeps the thoughts of animals in the barn visible.
    /// </summary>
    public float maxZ;

    /// <summary>
    /// Offset of the cloud from the animal's head. Mirrored if necessary, so that the cloud is in front of the nearest wall between the
    /// doors.
    /// </summary>
    public Vector2 bubbleOffset;

    /// <summary>X coordinate of the wall to the left of the main door.</summary>
    public float leftWall;

    /// <summary>X coordinate of the wall to the right of the main door.</summary>
    public float rightWall;

    FarmCharacter? currentThinkingCharacter;

    /// <summary>Food that the animal is thinking of. Null before the first thought.</summary>
    public Item? WantedFood { get; private set; }

    /// <summary>Animal with the thought bubble. Null while no bubble is shown.</summary>
    public FarmCharacter? Thinker => IsShown ? currentThinkingCharacter : null;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    bool CanWishBeFulfilled => WantedFood is { IsAlive: true, IsBeenEaten: false }
        && currentThinkingCharacter is { } thinker && GM_Feeding.CanEat(thinker);

    public void ShowThought(FarmCharacter animal, Item food)
    {
        currentThinkingCharacter = animal;
        WantedFood = food;
        Follow(animal);
        Picture = toughtBubbleFood[food.kind];
        Reveal();
    }

    public void RemoveThought() => Pop();

    /// <summary>
    /// Shows a food in the thought bubble of a random hungry animal, preferably not the last one. Has no effect while a bubble is shown.
    /// </summary>
    public void ShowThoughtOfFood(Item food)
    {
        var hungry = Barnyard.Animals.FindAll(CanThink);
        var thinker = hungry.Except([currentThinkingCharacter]).RandomElement() ?? hungry.FirstOrDefault();
        if (!IsShown && thinker is not null) ShowThought(thinker, food);
    }

    protected override void OnStarted()
    {
        CallEvery(Interval, ShowRandomThought);
        Popped += GiggleIfFulfilled;
    }

    protected override void OnLateUpdate()
    {
        if (IsShown && !CanWishBeFulfilled) Pop();
        if (Thinker is { } thinker) Follow(thinker);
        base.OnLateUpdate();
    }

    void ShowRandomThought()
    {
        var offered = Barnyard.feeding.foods.FindAll(food => food is { IsBeenEaten: false, IsVisible: true });
        if (offered.RandomElement() is { } food) ShowThoughtOfFood(food);
    }

    void GiggleIfFulfilled()
    {
        if (WantedFood is not { } food || currentThinkingCharacter is not { } animal) return;
        if (animal.HeldItem == food) RunCoroutine(GiggleAfterEating(animal, food));
    }

    // Coroutine in which an animal giggles after eating the food that it was thinking of.
    static IEnumerator<Wait> GiggleAfterEating(FarmCharacter animal, Item food)
    {
        yield return Wait.While(() => food.IsAlive);
        animal.Giggle();
    }

    void Follow(FarmCharacter animal)
    {
        var head = animal.thoughtBubble.Position;
        Transform.Position = head.With(z: MathF.Min(head.Z, maxZ));
        float wall = head.X < (leftWall + rightWall) / 2 ? leftWall : rightWall;
        ArrangePuffs(head.X > wall ? bubbleOffset with { X = -bubbleOffset.X } : bubbleOffset);
    }

    static bool CanThink(FarmCharacter animal) =>
        animal is { IsAsleep: false, HeldItem: null } and not Rooster && GM_Feeding.CanEat(animal);
}
