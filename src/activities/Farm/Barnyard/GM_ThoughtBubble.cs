using Toybox.Toys.Thoughts;

namespace Mobbi.Farm;

/// <summary>Every ten seconds another animal on a peg thinks of a food. Any food will do for it.</summary>
public sealed class GM_ThoughtBubble : PictureBubble
{
    const float Interval = 10;

    public List<Picture> toughtBubbleFood = [];

    /// <summary>The z before the open doors. Thoughts from within the barn are shown there.</summary>
    public float furthestBack;

    /// <summary>From the head to the cloud, which leans to the nearer one of the walls between the doors.</summary>
    public Vector2 rise;

    /// <summary>The x of those walls.</summary>
    public float leftWall, rightWall;

    FarmCharacter? currentThinkingCharacter;

    static GM_Controller Barnyard => GM_Controller.Instance!;

    public void ShowThought(FarmCharacter animal, Picture thought)
    {
        currentThinkingCharacter = animal;
        var head = animal.thoughtBubble.Position;
        Transform.Position = head.With(z: MathF.Min(head.Z, furthestBack));
        float wall = head.X < (leftWall + rightWall) / 2 ? leftWall : rightWall;
        Arrange(head.X > wall ? rise with { X = -rise.X } : rise);
        Picture = thought;
        Reveal();
    }

    public void RemoveThought() => Pop();

    protected override void OnStarted()
    {
        foreach (var animal in Barnyard.Animals) animal.OnBeginDragEvent += HandleCharacterDragBegin;
        CallEvery(Interval, ChooseThinker);
    }

    void HandleCharacterDragBegin(FarmCharacter animal)
    {
        if (animal == currentThinkingCharacter) ChooseThinker();
    }

    void ChooseThinker()
    {
        RemoveThought();
        var thinker = Barnyard.Animals.Where(MayThink).RandomElement();
        if (thinker is null) currentThinkingCharacter = null;
        else ShowThought(thinker, Chance.Pick(toughtBubbleFood));
    }

    bool MayThink(FarmCharacter animal) =>
        animal is { IsAsleep: false, Seat: not null } and not Rooster && animal != currentThinkingCharacter;
}
