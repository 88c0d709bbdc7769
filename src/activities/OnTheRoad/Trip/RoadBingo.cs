using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>Bingo card with animals. The player marks an animal by tapping one of the same species at the roadside.</summary>
public sealed class RoadBingo : AbstractBingoCard
{
    readonly List<RoadAnimal> animals = [];

    /// <summary>Raised when the player marks an animal on the bingo card.</summary>
    public event Action<RoadAnimal>? OnDab;

    /// <summary>Sets the roadside animals that the player can tap to mark them on the bingo card.</summary>
    public void SetAnimals(IEnumerable<RoadAnimal> all)
    {
        foreach (var animal in animals) animal.TouchInput.OnTouchOrLenientTap -= HandleTouch;
        animals.Clear();
        animals.AddRange(all);
        foreach (var animal in animals) animal.TouchInput.OnTouchOrLenientTap += HandleTouch;
    }

    /// <summary>Replaces the bingo card's animals with new ones.</summary>
    public void ResetCard()
    {
        var answers = DealItems(animals[0].TypeCount);
        foreach (var animal in animals) animal.SetCorrectAnswers(answers);
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || pointer?.Pressed?.GetInParents<RoadAnimal>() is not { } animal) return;
        animal.Tap(resetTrigger: false);
        animal.PlayCall();
        if (DabBingoSquare(animal.ID)) OnDab?.Invoke(animal);
    }
}
