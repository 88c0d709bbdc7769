using Toybox.Toys.Cards;

namespace Mobbi.OnTheRoad;

/// <summary>The card with the animals to look out for. A tap on one of them at the roadside stamps it.</summary>
public sealed class RoadBingo : AbstractBingoCard
{
    readonly List<RoadAnimal> animals = [];

    /// <summary>An animal has been found that was still missing.</summary>
    public event Action<RoadAnimal>? OnDab;

    public void SetAnimals(IEnumerable<RoadAnimal> all)
    {
        foreach (var animal in animals) animal.TouchInput.OnPlainTouch -= HandleTouch;
        animals.Clear();
        animals.AddRange(all);
        foreach (var animal in animals) animal.TouchInput.OnPlainTouch += HandleTouch;
    }

    public void ResetCard()
    {
        var answers = Deal(animals[0].TypeCount);
        foreach (var animal in animals) animal.SetCorrectAnswers(answers);
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || pointer?.Pressed?.GetAbove<RoadAnimal>() is not { } animal) return;
        animal.Tap(resetTrigger: false);
        animal.Call();
        if (DabBingoSquare(animal.ID)) OnDab?.Invoke(animal);
    }
}
