using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Train
{
    static readonly BrickShape engineWheels = new("Wheels of an engine", pegs: "oooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddChassis(size, groundClearance: .34f);
        mesh.AddWheels(-.95f, radius: .44f, Palette.Honey);
        mesh.AddWheels(.85f, radius: .44f, Palette.Honey);
        AddCowcatcher(mesh, x: -size.X / 2 - .12f);
    });

    static readonly BrickShape wagonWheels = new("Wheels of a wagon", pegs: "ooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddChassis(size, groundClearance: .34f);
        mesh.AddWheels(-.7f, radius: .38f, Palette.Poppy);
        mesh.AddWheels(.7f, radius: .38f, Palette.Poppy);
        AddCoupling(mesh, x: -size.X / 2);
    });

    static readonly BrickShape boiler = new("Boiler with a face", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size, bottomLeftRadius: .3f, topLeftRadius: .3f);
        mesh.AddEye(-.34f, size.Y * .64f, radius: .24f);
        mesh.AddEye(.24f, size.Y * .64f, radius: .24f);
        mesh.AddSmile(-.05f, size.Y * .36f, width: .62f, depth: .16f);
        mesh.AddSpot(-.52f, size.Y * .36f, radius: .12f, Palette.Blossom, thickness: .03f);
        mesh.AddSpot(.44f, size.Y * .36f, radius: .12f, Palette.Blossom, thickness: .03f);
    });

    static readonly BrickShape cab = new("Driver's cab", pegs: "oo", layers: 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddPane(0, size.Y * .66f, width: 1.05f, height: 1.05f, Palette.Honey, cornerRadius: .26f);
        mesh.AddSpot(0, size.Y * .2f, radius: .3f, Palette.Honey);
        mesh.AddSpot(0, size.Y * .2f, radius: .15f, Palette.Poppy, thickness: .1f);
    });

    static readonly BrickShape roof = new("Cab roof", pegs: "..", layers: 1, static (mesh, size) =>
    {
        var roofSize = size + new Vector2(.6f, .16f);
        mesh.AddBody(roofSize, bottomLeftRadius: .1f, bottomRightRadius: .1f, topRightRadius: .4f, topLeftRadius: .4f, Depth + .3f);
    });

    static readonly BrickShape funnel = new("Funnel", pegs: ".", layers: 3, static (mesh, size) =>
    {
        float openingY = size.Y - .25f;
        Vector2[] profile =
        [
            new(0, 0), new(.3f, 0), new(.24f, .5f), new(.46f, size.Y),
            new(.3f, size.Y), new(.2f, openingY), new(0, openingY),
        ];
        mesh.AddRevolved(segments: 26, edgeRadius: .08f, profile);
        AddSteam(mesh, y: size.Y);
    });

    static readonly BrickShape steamDome = new("Golden dome", pegs: ".", layers: 2, static (mesh, _) =>
    {
        var dome = GetDomeProfile(radius: .36f, wallHeight: .25f, domeHeight: .45f, mesh.GetStepCount(8, min: 4));
        mesh.AddRevolved(26, Outline.SmoothOpen([new(0, 0), new(.36f, 0), new(.36f, .25f), .. dome]));
    });

    static readonly BrickShape wagon = new("Wagon", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        for (int i = -1; i <= 1; i++)
            mesh.AddStrip(i * .68f, size.Y * .5f, width: .5f, size.Y * .6f, i == 0 ? Palette.Milk : Palette.Honey);
    });

    static void AddCoupling(MeshBuilder mesh, float x)
    {
        const float Height = .55f;
        mesh.SetPaint(Palette.Night).AddTube(radius: .09f, segments: 9, new(x + .1f, Height, 0), new(x - .9f, Height, 0));
    }

    static void AddSteam(MeshBuilder mesh, float y)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(.1f, y + .12f, 0), radius: .3f, detail: 5);
        mesh.AddSphere(new(.46f, y + .5f, 0), radius: .42f, detail: 6);
    }

    static void AddCowcatcher(MeshBuilder mesh, float x)
    {
        using var _ = mesh.PushTransform(x, .1f, 0);
        mesh.SetPaint(Palette.Honey).AddBoard(Depth * .9f, new(-.42f, 0), new(.2f, 0), new(.2f, .55f), new(-.02f, .55f));
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Train", "train_whistle",
        (engineWheels, Palette.Ocean, X: 0),
        (wagonWheels, Palette.Ocean, X: 5),
        (boiler, Palette.Poppy, X: 0),
        (cab, Palette.Poppy, X: 2),
        (wagon, Palette.Leaf, X: 5),
        (funnel, Palette.Night, X: 0),
        (steamDome, Palette.Honey, X: 1),
        (roof, Palette.Honey, X: 2));
}
