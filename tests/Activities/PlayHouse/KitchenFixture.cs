namespace Mobbi.PlayHouse.Tests;

/// <summary>Base class for tests in the kitchen, with helpers that bring the family to the table and serve food.</summary>
public abstract class KitchenFixture
{
    private protected readonly PlaySession play = TestHouse.Open("Kitchen").Wait(2);
    private protected readonly KitchenController room = TestHouse.Find<KitchenController>();

    private protected KitchenCharacter FindStandingCook() => room.KitchenCharacters.Last(static character => character.Seat is null);

    /// <summary>Moves the camera to the dining area, and waits until the whole family sits at the table.</summary>
    private protected void GoToTable() => play.Tap("Right arrow").Wait(2)
        .WaitUntil(() => room.KitchenCharacters.All(static character => character.IsSittingBehindTable));

    private protected FoodItem ServeFoodAtTable()
    {
        GoToTable();
        var food = TestHouse.Find<CupboardActivity>().Food!;
        room.dinnerTableActivity.AssignItem(food);
        return food;
    }
}
