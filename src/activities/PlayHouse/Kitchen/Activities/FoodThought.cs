using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Component that shows a thought bubble with a full plate above a character who sits at an empty table.</summary>
sealed class FoodThought : Component
{
    /// <summary>Time without food in the dining room after which a character at the table thinks of food, in seconds.</summary>
    const float ThoughtDelay = 2;

    public KitchenController room = null!;
    public PictureBubble thought = null!;

    KitchenCharacter? thinker;
    float waitingTime;

    static bool HasFood(KitchenCharacter character) => character.Food is not null;

    protected override void OnUpdate()
    {
        bool isFoodMissing = IsFoodMissing();
        var sitters = room.dinnerTableActivity.CharactersSittingAtTable;
        waitingTime = isFoodMissing ? waitingTime + Time.Delta : 0;
        if (thought.IsShown)
        {
            if (!isFoodMissing || !sitters.Contains(thinker!)) thought.Pop();
            return;
        }
        if (waitingTime < ThoughtDelay || sitters.Count == 0) return;
        thinker = sitters[0];
        thought.Transform.Position = thinker.HeadTransform.Position.Add(y: .55f);
        thought.Reveal();
    }

    bool IsFoodMissing()
    {
        if (room is not { ActiveArea: Area.Dining, TransitionSettled: true }) return false;
        return room.dinnerTableActivity.Food is null && !Array.Exists(room.KitchenCharacters, HasFood);
    }
}
