using static Mobbi.DoctorDoctor.WaitingRoomScene;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the garden behind the windows of the waiting room.</summary>
static class GardenSetup
{
    /// <summary>Adds the lawn, the trees, and a pug with the places where it looks in or hides.</summary>
    public static void AddGarden(this WaitingRoomScene scene)
    {
        const float WindowZ = BackWallZ + 1.4f;
        FloorPanel grass = new(Pattern.Grass()) { FrontZ = BackWallZ + .3f, BackZ = BackWallZ + 12, Width = 80, IsSolid = false };
        scene.Add(grass, new(0, TerraceHeight, 0));
        scene.Add(Skyline.Trees() with { Width = 96 }, new(0, TerraceHeight - 2, BackWallZ + 14));
        var pug = scene.Add(Toy.AnimalFigure("pug"), new(0, TerraceHeight, WindowZ + 1), name: "Pug").AddFigure<DDLostSnuffet>();
        pug.groundLevel = TerraceHeight;
        pug.windowSpots =
        [
            scene.AddMarker("Left window position", new(-8, TerraceHeight, WindowZ)),
            scene.AddMarker("Right window position", new(7, TerraceHeight, WindowZ)),
        ];
        pug.hidingSpots =
        [
            scene.AddMarker("Wall hiding position", new(-1, TerraceHeight, WindowZ + 1)),
            scene.AddMarker("Clock hiding position", new(2, TerraceHeight, WindowZ + 2)),
        ];
        pug.Object.AddSteering(scene.AddFloorBounds(new(0, TerraceHeight, WindowZ + 1.8f), width: 22, depth: 4));
        pug.Require<SteeredAiAgent>().GroundY = TerraceHeight;
    }
}
