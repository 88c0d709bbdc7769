using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>Builds the fire station, with its front open to the camera, and the surrounding town.</summary>
static class StationBuilding
{
    const float Middle = (LeftWallX + RightWallX) / 2;

    public static void AddTown(this SubScene scene)
    {
        scene.Add(new FloorPanel(Pattern.Slabs(new(0x4A58A8))) { FrontZ = -16, BackZ = 40 });
        scene.Add(Skyline.Town() with { Width = 100 }, new(0, -1, 21));
        // The moon is close to the house, so that it is also completely visible on narrow screens.
        scene.Add(Toy.Moon(), new(6.5f, 6.45f, 1.6f), scale: .53f).AddTapResponse(sound: "sfx_twinkle");
    }

    public static void AddFloor(this SubScene scene)
    {
        scene.Add(new FloorPanel(Pattern.Checks(new(0x98A6DE), new(0x8694D2)))
        {
            Width = (RightWallX - LeftWallX) / scene.ToyScale + 3,
            FrontZ = -8,
            BackZ = BackWallZ / scene.ToyScale,
            IsSolid = false,
        }, new(Middle, .03f, 0));
    }

    public static void AddBackWalls(this SubScene scene)
    {
        float width = (RightWallX - LeftWallX) / scene.ToyScale;
        scene.Add(new WallPanel(Pattern.Bricks(new(0x4C589E)))
        {
            Width = width,
            Height = (UpperFloorY - .2f) / scene.ToyScale,
        }, new(Middle, 0, BackWallZ));
        scene.Add(new WallPanel(Pattern.Stripes(new(0xFFD98C), new(0xFFE3A8)))
        {
            Width = width,
            Height = (RoofY - UpperFloorY) / scene.ToyScale,
            Windows = [new(-4.6f, Width: 4.4f, Height: 3.4f, SillHeight: 2.4f)],
        }, new(Middle, UpperFloorY, BackWallZ));
    }

    public static void AddSideWalls(this SubScene scene)
    {
        scene.Add("Frame").WithModel(Frame);
        scene.Add("Left wall", new(LeftWallX, 0, BackWallZ), new(0, 90 + SideWallAngle, 0)).WithModel(LeftWall);
        scene.Add("Right wall", new(RightWallX, 0, BackWallZ), new(0, -90 - SideWallAngle, 0)).WithModel(RightWall);
    }

    public static void AddLamps(this SubScene scene)
    {
        AddLamp(new(-.6f, 7.1f, 4.8f));
        AddLamp(new(-1, 3.5f, 2.2f));

        void AddLamp(Vector3 position) => scene.Add("Lamp", position).Add<Glow>(static lamp =>
        {
            lamp.Radius = 0;
            lamp.Range = 9;
        });
    }
}
