using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Sub-scene of a desert road in the evening, where the player's own car is served at four roadside stations.</summary>
sealed class DriveScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        var desert = new DesertRoad(this, ViewSettings, AddMudSplatter());
        var controller = AddController<DB_SceneController>();
        controller.parallaxScenery = desert.Scenery;
        controller.stationPosition = desert.StationGround;
        controller.car = this.AddPlayerCar();
        AddDirt(controller.car);
        controller.carDrivers = this.AddDrivers();
        controller.fuelGauge = Add<BatteryGauge>(name: "Fuel gauge");
        controller.stations = [this.AddTyreWorkshop(), this.AddChargingStation(), this.AddHotDogStall(), this.AddDogCrossing()];
        foreach (var station in controller.stations)
        {
            station.car = controller.car;
            station.Transform.Parent = desert.StationGround;
        }
        this.AddOstrich(ViewSettings);
        this.AddGull(ViewSettings);
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        ViewSettings.musicLoop = CarsSounds.GetMusic("road");
        ViewSettings.ambientLoop = DriveSounds.Book.GetClip("dusk");
        ViewSettings.cameraRef.Position = new(0, 2.7f, -9.2f);
        ViewSettings.gyroPivotRef.Position = new(0, 1.75f, 2);
        ViewSettings.fourToThreeScreenCamOffset = 2.6f;
    }

    DB_MudSplatterUI AddMudSplatter()
    {
        var mudSplatterUI = AddCanvas("Lens", new(2048, 1152), distance: 2).AddMudSplatter();
        Leaving += mudSplatterUI.HideMudSplatterUI;
        return mudSplatterUI;
    }

    // Adds dirt to the car, which is clean again each time the player enters the scene.
    void AddDirt(C_PanVan car)
    {
        var dirt = car.Add<DB_DirtyCar>();
        dirt.fliesParticleSystem = this.AddFlies(car.anim.animator.Object);
        Entering += () => dirt.SetDirtLevel(0);
    }
}
