using Toybox.Toys.Thoughts;

namespace Mobbi.PlayHouse;

/// <summary>Shows a thought bubble with a full plate above a character sitting at an empty table.</summary>
sealed class FoodThought : Component
{
    /// <summary>Delay before a character at the table thinks of food while there is none in the dining room, in seconds.</summary>
    const float ThoughtDelay = 2;

    public KitchenController room = null!;
    public PictureBubble thought = null!;

    KitchenCharacter? thinker;
    float waitingTime;

    List<KitchenCharacter> Sitters => room.dinnerTableActivity.CharactersSittingAtTable;

    protected override void OnUpdate()
    {
        bool isFoodMissing = IsFoodMissing();
        waitingTime = isFoodMissing ? waitingTime + Time.Delta : 0;
        if (!thought.IsShown)
        {
            if (waitingTime >= ThoughtDelay) ShowThought();
        }
        else if (!isFoodMissing || !IsThinkerAtTable()) thought.Pop();
    }

    bool IsFoodMissing()
    {
        if (room is not { ActiveArea: Area.Dining, TransitionSettled: true }) return false;
        return room.dinnerTableActivity.Food is null && !Array.Exists(room.KitchenCharacters, HasFood);
    }

    static bool HasFood(KitchenCharacter character) => character.Food is not null;

    void ShowThought()
    {
        thinker = Sitters.FirstOrDefault();
        if (thinker is null) return;
        thought.Transform.Position = thinker.HeadTransform.Position.Add(y: .55f);
        thought.Reveal();
    }

    bool IsThinkerAtTable() => thinker is not null && Sitters.Contains(thinker);
}
