namespace Mobbi.OnTheRoad;

/// <summary>Resets the camp before each visit: seats the campers in the car, and packs all props again.</summary>
sealed class CampPacking(StopForTheNightSceneController camp)
{
    /// <summary>Objects that arrive at the camp with the car, including the car itself.</summary>
    public IEnumerable<SceneObject> TravellingObjects =>
        [.. camp.items.Select(static item => item.Object), camp.guitar.Object, camp.dulva.Object, camp.lorvo.Object, camp.car.Object];

    /// <summary>Moves the campers into the car, and all props into the caravan.</summary>
    public void Pack()
    {
        ResetCampers();
        PackItems();
        camp.campfire.pot.AddAttachPoint(camp.campfire.PotHook);
        camp.bottomStool.IsTouchable = false;
        SeatCampersInCar();
    }

    void ResetCampers()
    {
        foreach (var camper in camp.Campers)
        {
            camper.Object.IsActive = true;
            camper.ResetToIdle();
            camper.ClearAttachPoints();
        }
    }

    void PackItems()
    {
        foreach (var item in camp.items.Append(camp.guitar))
        {
            item.Object.IsActive = true;
            camp.RemoveObstacleFromFigs(item.Obstacle);
            item.Pack();
            item.Get<Drink>()?.NumDrinksTakenn = 0;
        }
    }

    void SeatCampersInCar()
    {
        foreach (var camper in camp.Campers)
        {
            camper.AttachToPoint(camper.carAttachPoint);
            // A touch on the campers in the car counts as a touch on the car.
            camper.Require<MobbiTouchInput>().IsEnabled = false;
        }
    }
}
