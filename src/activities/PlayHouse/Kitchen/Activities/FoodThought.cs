using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Somebody at the empty plate thinks of a full one.</summary>
sealed class FoodThought : Component
{
    /// <summary>Seconds before an empty plate is noticed.</summary>
    const float ThoughtDelay = 2;

    public KitchenController room = null!;
    public PictureBubble thought = null!;

    KitchenCharacter? thinker;
    float waited;

    static bool HasFood(KitchenCharacter character) => character.Food is not null;

    protected override void OnUpdate()
    {
        var table = room.dinnerTableActivity;
        bool isHungry = room is { ActiveArea: Area.Dining, TransitionSettled: true } && table.Food is null
            && !Array.Exists(room.KitchenCharacters, HasFood);
        waited = isHungry ? waited + Time.Delta : 0;
        if (thought.IsShown)
        {
            if (!isHungry || !table.CharactersSittingAtTable.Contains(thinker!)) thought.Pop();
        }
        else if (waited >= ThoughtDelay && table.CharactersSittingAtTable is [var first, ..])
        {
            thinker = first;
            thought.Transform.Position = first.HeadTransform.Position.Add(y: .55f);
            thought.Reveal();
        }
    }
}
