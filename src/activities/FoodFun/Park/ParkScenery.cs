namespace Mobbi.FoodFun;

/// <summary>Creates the autumn landscape of the park.</summary>
static class ParkScenery
{
    /// <summary>3D model of a branch that characters can sit on. The origin is at its tip, and the branch extends to the right.</summary>
    static readonly Toy branch = new()
    {
        Name = "Branch",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Cocoa.WithGloss(.1f));
            mesh.AddTube(radius: .24f, segments: 10, new(-.9f, -.2f, 0), new(0, -.24f, 0), new(1.4f, -.3f, .2f), new(3, .1f, .5f));
            mesh.AddTube(radius: .1f, segments: 7, new(1.2f, -.3f, 0), new(1.5f, .4f, -.1f), new(1.4f, .9f, -.1f));
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .2f)).AddSphere(new(1.4f, 1, -.1f), radius: .34f, detail: 4);
            mesh.SetPaint(Palette.Honey).AddSphere(new(-.95f, .05f, 0), radius: .26f, detail: 4);
        }),
    };

    /// <summary>Sets up the afternoon lighting, and adds the lawn, the path and the trees.</summary>
    public static void AddTo(ParkScene scene)
    {
        scene.LightingZone.Lighting = LightingPresets.Golden.Mix(LightingPresets.Day, .3f);
        var grass = Pattern.Grass(new(0xA8C058), Palette.Carrot);
        var trees = Skyline.Trees(new(0xF4A040), new(0xE08868)) with { Height = .8f };
        scene.Add(new LandBackdrop(grass, trees) { BackZ = 15 });
        scene.Add(new FloorPanel(Pattern.Sand(new(0xF0D8A0))) { FrontZ = 9.4f, BackZ = 12.8f, IsSolid = false }, new(0, .025f, 0));
        scene.Add(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy));
        AddTreeInBackground(x: -8.2f, z: 4.2f, scale: 1.7f);
        AddTreeInBackground(x: 1.9f, z: 6.9f, scale: 1.4f);
        scene.Add(Toy.PumpkinPlant(), new(-4.8f, 0, .9f)).AddTapResponse();

        void AddTreeInBackground(float x, float z, float scale) =>
            scene.Add(Toy.AutumnTree(), new(x, 0, z), yaw: x * 40, scale).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    /// <summary>Adds a tree with a branch for the bird or a character to sit on.</summary>
    /// <param name="tip">Position of the tip of the branch.</param>
    public static ParkTree AddPerch(ParkScene scene, Vector3 tip)
    {
        scene.Add(Toy.AutumnTree(), new(tip.X + 1.4f, 0, tip.Z + .3f), yaw: 290, scale: 1.7f).AddTapResponse(sound: "sfx_leaves_rustle");
        scene.Add(branch, tip).AddTapResponse(sound: "sfx_leaves_rustle");
        var perch = scene.Add<ParkTree>(tip, name: "Tree");
        perch.occupyPegs = [scene.AddPeg(tip, yaw: 195, isSeat: true)];
        return perch;
    }
}
