using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Extension method that adds the base plate for building beds, and the kid who watches.</summary>
static class BedPlot
{
    static readonly Vector3 plateTop = new(-1.2f, Grid.LayerHeight, BedtimeScene.PlateRowZ);

    /// <summary>Adds the base plate for building beds, and returns the controller of the building game.</summary>
    public static TimeForBedBuildController AddBedPlot(this SubScene scene, SleepinngFarmer farmer)
    {
        var board = new BuildingBrick<TimeForBedBuildBasePlate>(BrickShape.Brick(width: 7, layers: 1), Palette.Straw);
        var plate = scene.Add(board, plateTop.With(y: 0), name: "Plate").Require<KiroBrick>();
        plate.Interactable = false;
        var onlooker = scene.AddOnlooker();

        var building = scene.Add<BrickBuilding>(plateTop, name: "Building");
        building.AnchoredKiroBricks.Add(plate);
        building.humanBricks = [onlooker];
        building.looseDepth = BedtimeScene.BrickRowZ;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip(AudioSFX.Brick_Click);
        building.unclickAudioClip = Sound.GetClip(AudioSFX.Brick_Unclick);
        return scene.AddBeds(building, plate, farmer);
    }

    // Adds a child who watches the player build.
    static HumanBrick AddOnlooker(this SubScene scene)
    {
        var child = scene.Add(Toy.RoundPerson(Characters.SleepyChild), new(-6.7f, 0, BedtimeScene.OnlookerZ), yaw: 140, scale: .85f);
        child.Require<Collider>().IsTrigger = true;
        var onlooker = child.AddCharacter<HumanBrick>();
        onlooker.hiClip = Sound.GetClip("kid_hello");
        onlooker.laughClip = Sound.GetClip("kid_laugh");
        return onlooker;
    }

    static TimeForBedBuildController AddBeds(this SubScene scene, BrickBuilding building, KiroBrick plate, SleepinngFarmer farmer)
    {
        var beds = scene.Add<TimeForBedBuildController>();
        beds.shortBuilds = [.. BedPlans.LowBeds.Select(plan => plan.WithPicture())];
        beds.tallBuilds = [.. BedPlans.HighBeds.Select(plan => plan.WithPicture())];
        beds.spawnPositions = [building.Transform];
        beds.newBase = plate;
        beds.sleepinngFarmer = farmer;
        beds.highlighter = scene.Add<ModelRenderer>(name: "Next brick");
        beds.highlighter.Role = RenderRole.Transparent;
        beds.highlighter.Opacity = .6f;
        beds.highlighter.Object.IsActive = false;
        return beds;
    }
}
