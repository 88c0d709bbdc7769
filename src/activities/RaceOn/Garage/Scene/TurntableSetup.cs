namespace Mobbi.RacingCars;

/// <summary>Builds the garage turntable with the player's car and its broken version.</summary>
sealed class TurntableSetup(Scene scene, SceneController_BYRC garage)
{
    /// <summary>Adds the turntable with the car, and the attach point for the spanner during a repair.</summary>
    public void Build(CarPartLibrary carParts, SoundClip turntableLoop)
    {
        // The turntable and the attach point of the spanner have the same parent, so that the spanner also attaches when the player drops
        // it on the car.
        var place = scene.Add("Workplace");
        var table = AddTurntable(place, turntableLoop);
        AddDragPlane();
        AddCar(table, carParts);
        AddBrokenCar(table);
        var attachMarker = scene.Add("Spanner attach point", new(.35f, .95f, -1.6f), parent: place.Transform);
        // Larger than usual, because the spanner repairs the car while the player is still holding it there.
        garage.wrenchAttachpoint = attachMarker.Add<AttachPoint>(static point => point.snapDistance = .2f);
    }

    SceneObject AddTurntable(SceneObject place, SoundClip loop)
    {
        var table = scene.Add("Turntable", new(0, 0, .1f), parent: place.Transform);
        table.Transform.Sizing = Sizing.Toy;
        table.AddRenderer(Turntable.Model);
        table.AddTouchArea(new(2 * Turntable.Radius, Turntable.Height, 2 * Turntable.Radius),
            new(0, Turntable.Height / 2, 0));
        table.Transform.LocalEulerAngles = new(0, 215, 0);
        garage.turnTable = table.Add<TurnTable_BYRC>(turnTable => turnTable.aSource = table.AddSoundLoop(loop));
        return table;
    }

    /// <summary>Adds an invisible plane around the car that receives drags next to the car.</summary>
    void AddDragPlane()
    {
        var plane = scene.Add("Air around the car", new(0, 1.3f, 1.9f));
        plane.AddTouchArea(new(5.6f, 2.6f, .1f));
        plane.Add<TapDragPlane_BYRC>(dragPlane => dragPlane.turnTable = garage.turnTable);
    }

    void AddCar(SceneObject table, CarPartLibrary carParts)
    {
        var car = scene.Add("Car", parent: table.Transform);
        car.Transform.Sizing = Sizing.Grid;
        car.Transform.LocalPosition = new(0, Turntable.Height, 0);
        garage.carComponentBuilder = carParts.AddBuilder<CarComponentBuilder_BYRC>(car);
        garage.carComponentBuilder.turnTable = garage.turnTable;
        car.AddTouchArea(new(1.1f, .5f, 2.6f), new(0, .4f, 0));
        car.Add<Car_BYRC>(wholeCar => wholeCar.turnTable = garage.turnTable);
    }

    void AddBrokenCar(SceneObject table)
    {
        var car = scene.Add("Broken car", parent: table.Transform);
        car.Transform.LocalPosition = new(0, Turntable.Height, 0);
        car.WithBoxCollider(new(3.4f, 2.6f, 6), new(0, 1.3f, 0));
        garage.brokenCar = car.Add<BrokenCar_BYRC>(brokenCar =>
        {
            brokenCar.turnTable = garage.turnTable;
            brokenCar.bodies = [.. Enum.GetValues<CarSelector.BodyType>()[1..].Select(type => BrokenCarPrefabs.AddBody(car, type))];
            brokenCar.wheels = [.. Enum.GetValues<CarSelector.WheelType>()[1..].Select(type => BrokenCarPrefabs.AddWheels(car, type))];
        });
        car.IsActive = false;
    }
}
