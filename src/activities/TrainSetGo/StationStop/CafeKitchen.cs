using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.FoodCounter_PSTP;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Prepares the food and drinks that the player orders at the café. The server carries each order from the shelf to the counter.
/// </summary>
sealed class CafeKitchen(FoodCounter_PSTP cafe)
{
    TSG_Tottle Server => cafe.server;

    /// <summary>Places an order on the café's shelf. Until a guest has taken it, further calls only hurry it along.</summary>
    public void SpawnFood(AttachPoint shelf)
    {
        if (cafe.foodPoint.Attached is not null)
        {
            if (cafe.tottleQueue.Count == 0) Log.Warning("No tottles in queue or no food available to pick up.");
            cafe.TottlePickUpFood();
        }
        else if (shelf.Attached is BaseProp ready) ServerPickUpFood(ready, shelf);
        else if (Server.HasEmptyHands() && cafe.foodHoldPoint.Attached is null) ServerPickUpFood(CreateFood(shelf), shelf);
    }

    void ServerPickUpFood(BaseProp order, AttachPoint shelf)
    {
        if (!Server.IsBusy) Server.StartTask(task => ServeOrder(task, order, shelf));
    }

    IEnumerator<Wait> ServeOrder(FigureTask task, BaseProp order, AttachPoint shelf)
    {
        try
        {
            // Prevents taps on the server, which would make him eat the food in his hand.
            Server.IsTouchable = false;
            // Any closer, the server's head would be inside the shelf.
            yield return task.Seek(shelf.Transform, stoppingDistance: 1, cancelCondition: () => !shelf.IsOccupiedBy(order));
            if (!shelf.IsOccupiedBy(order)) yield break;
            order.IsTouchable = false;
            Hand(order, to: IsJuice(order) ? Server.JuiceHoldPoint! : cafe.foodHoldPoint);
            yield return task.Seek(cafe.foodPoint.Transform, stoppingDistance: 1);
            if (!order.IsAlive) yield break;
            Hand(order, to: cafe.foodPoint);
            PlaySoundOnTransform(SFX.rem_brick_click, cafe.Transform);
            order.IsTouchable = true;
            cafe.TottlePickUpFood();
        }
        finally
        {
            Server.IsTouchable = true;
            Server.WhenIdle(() => Server.TurnTo(Camera.GetCameraOf(cafe).Transform));
        }
    }

    BaseProp CreateFood(AttachPoint shelf)
    {
        var prefab = GameRandom.Pick(cafe.foodPrefabs).Object;
        var food = prefab.Copy(cafe.Transform, shelf.Transform.Position, Quaternion.Identity, isActive: true).Require<BaseProp>();
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, cafe.Transform);
        food.AddAttachPoint(cafe.target);
        food.AddAttachPoints(cafe.sceneController.Tottles.Select(tottle => GetHoldPoint(food, tottle)).OfType<AttachPoint>());
        shelf.Attach(food);
        food.Transform.PunchScale(new(.5f), seconds: .4f, vibrato: 5);
        return food;
    }
}
