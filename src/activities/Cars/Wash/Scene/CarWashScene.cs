namespace Mobbi.Cars;

/// <summary>Sub-scene of the car wash: a tiled bay at noon, where the player cleans dirty cars.</summary>
sealed class CarWashScene : SubScene
{
    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Noon);
        ViewSettings.musicLoop = WashSounds.Music;
        ViewSettings.ambientLoop = WashSounds.Ambience;
        ViewSettings.cameraRef.Position = new(0, 4.3f, -15);
        ViewSettings.gyroPivotRef.Position = new(0, 2.6f, 2);
        var controller = AddController<CarWashController>();
        controller.carStopPostion = new(.7f, 0, 1.4f);
        this.AddBay(controller);
        this.AddBucket(controller);
        this.AddBrush(controller);
        this.AddBubbles(controller);
        this.AddAttendant(controller);
        this.AddCabinet();
        controller.radio = this.AddRadio();
        this.AddFlag(controller);
        AddPuddles();
        LoadCarModels();
    }

    void AddPuddles()
    {
        foreach (var (x, z, scale) in new[] { (-1.6f, -2.4f, 1), (2.9f, -3.2f, .8f), (1.2f, 3.6f, 1.1f), (-4.6f, 1.6f, .7f) })
            Add(WashFurniture.Puddle, new(x, .01f, z), scale: scale);
    }

    /// <summary>Preloads the models of the dream cars, which come to the car wash after the player's own car.</summary>
    void LoadCarModels()
    {
        foreach (var car in CarSelector.DreamCars)
            Add(new DirtyCar(CarSelector.GetDriverByTop(car.Top), car.Base, car.Top)).IsActive = false;
    }
}
