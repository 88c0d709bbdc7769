using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>Shows a food that an animal would like to eat, until that food is gone. The animal accepts any other food as well.</summary>
public sealed class GM_ThoughtBubble : PictureBubble
{
    const float Interval = 10;

    /// <summary>Pictures of the foods, in the order of <see cref="GM_Feeding.foodPrefabs"/>.</summary>
    public List<Texture> toughtBubbleFood = [];

    /// <summary>
    /// Maximum z position of the bubble, just in front of the open doors, so that thoughts of animals in the barn are visible.
    /// </summary>
    public float maxZ;

    /// <summary>
    /// Offset from the head to the cloud. Mirrored if needed, so that the cloud is in front of the nearer wall between the doors.
    /// </summary>
    public Vector2 bubbleOffset;

    /// <summary>X position of the wall to the left of the main door.</summary>
    public float leftWall;

    /// <summary>X position of the wall to the right of the main door.</summary>
    public float rightWall;

    FarmCharacter? currentThinkingCharacter;

    /// <summary>The food that the animal thinks of. Null before the first thought.</summary>
    public Item? WantedFood { get; private set; }

    /// <summary>The animal with the thought bubble. Null while no bubble is shown.</summary>
    public FarmCharacter? Thinker => IsShown ? currentThinkingCharacter : null;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    bool CanBeFulfilled => WantedFood is { IsAlive: true, IsBeenEaten: false }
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
    /// Shows the food in the thought bubble of a random hungry animal, if possible not the last one. Has no effect while a bubble is shown.
    /// </summary>
    public void OfferThought(Item food)
    {
        var hungry = Barnyard.Animals.FindAll(CanThink);
        var thinker = hungry.Except([currentThinkingCharacter]).RandomElement() ?? hungry.FirstOrDefault();
        if (!IsShown && thinker is not null) ShowThought(thinker, food);
    }

    protected override void OnStarted()
    {
        CallEvery(Interval, OfferRandomThought);
        Popped += GiggleIfFulfilled;
    }

    protected override void OnLateUpdate()
    {
        if (IsShown && !CanBeFulfilled) Pop();
        if (Thinker is { } thinker) Follow(thinker);
        base.OnLateUpdate();
    }

    void OfferRandomThought()
    {
        var offered = Barnyard.feeding.foods.FindAll(food => food is { IsBeenEaten: false, IsVisible: true });
        if (offered.RandomElement() is { } food) OfferThought(food);
    }

    void GiggleIfFulfilled()
    {
        if (WantedFood is null || currentThinkingCharacter is null) return;
        if (currentThinkingCharacter.HeldItem == WantedFood) Run(Enjoy(currentThinkingCharacter, WantedFood));
    }

    // The animal giggles after it has eaten the food that it thought of.
    static IEnumerator<Wait> Enjoy(FarmCharacter animal, Item food)
    {
        yield return Wait.While(() => food.IsAlive);
        animal.Giggle();
    }

    void Follow(FarmCharacter animal)
    {
        var head = animal.thoughtBubble.Position;
        Transform.Position = head.With(z: MathF.Min(head.Z, maxZ));
        float wall = head.X < (leftWall + rightWall) / 2 ? leftWall : rightWall;
        Arrange(head.X > wall ? bubbleOffset with { X = -bubbleOffset.X } : bubbleOffset);
    }

    static bool CanThink(FarmCharacter animal) =>
        animal is { IsAsleep: false, HeldItem: null } and not Rooster && GM_Feeding.CanEat(animal);
}
