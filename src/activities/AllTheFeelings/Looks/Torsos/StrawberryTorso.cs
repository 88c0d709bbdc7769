using static Mobbi.FeelingGood.TorsoParts;

namespace Mobbi.FeelingGood;

/// <summary>Draws a strawberry-shaped torso for the giant mix-and-match figure.</summary>
static class StrawberryTorso
{
    static readonly Colour berry = new(0xE2364A);

    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(berry.WithGloss(.5f)).AddRevolved(segments: 30, edgeRadius: .12f, new(0, 0), new(.42f, 0), new(.76f, .5f),
            new(.74f, .86f), new(.4f, 1.06f), new(0, 1.06f));
        AddStrawberrySeeds(mesh);
        AddStrawberryLeaves(mesh);
        AddArms(mesh, Palette.Leaf, Palette.Leaf, new(1.02f, .8f, .1f), new(1.3f, .62f, .2f));
    }

    static void AddStrawberrySeeds(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        Vector3[] seeds =
        [
            new(-.36f, .74f, .66f), new(.02f, .74f, .76f), new(.4f, .74f, .64f),
            new(-.2f, .46f, .69f), new(.22f, .46f, .69f),
            new(0, .2f, .56f),
        ];
        foreach (var seed in seeds) mesh.AddSphere(seed, new Vector3(.045f, .07f, .035f), detail: 4);
    }

    static void AddStrawberryLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.2f));
        foreach (var direction in Angle.Directions(7))
        {
            Vector3 stem = new(direction.X * .2f, 1.08f, direction.Y * .2f);
            Vector3 middle = new(direction.X * .6f, 1.02f, direction.Y * .6f);
            Vector3 tip = new(direction.X * .82f, .84f, direction.Y * .82f);
            mesh.AddTube(7, static t => .13f * (1 - .75f * t), stem, middle, tip);
        }
    }
}
