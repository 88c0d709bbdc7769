using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>Component for a bingo card with animals. The player marks an animal by tapping the same species at the roadside.</summary>
public sealed class RoadBingo : AbstractBingoCard
{
    readonly List<RoadAnimal> animals = [];

    /// <summary>Raised when the player has marked an animal.</summary>
    public event Action<RoadAnimal>? OnDab;

    /// <summary>Sets the roadside animals that can be tapped for the card.</summary>
    public void SetAnimals(IEnumerable<RoadAnimal> all)
    {
        foreach (var animal in animals) animal.TouchInput.OnPlainTouch -= HandleTouch;
        animals.Clear();
        animals.AddRange(all);
        foreach (var animal in animals) animal.TouchInput.OnPlainTouch += HandleTouch;
    }

    /// <summary>Replaces the animals on the card.</summary>
    public void ResetCard()
    {
        var answers = Deal(animals[0].TypeCount);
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
