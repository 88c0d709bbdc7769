using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

/// <summary>3D models of the gong in front of the pagoda: the frame, the disc and the mallet.</summary>
static class GongToys
{
    /// <summary>Height of the beam that holds the gong's disc, in toy units.</summary>
    public const float BeamHeight = 3.02f;

    static readonly Clip ringing = Clip.Once("Ringing", seconds: 2.6f, static (pose, t) =>
    {
        float swing = 30 * MathF.Sin(9 * t) * MathF.Exp(-1.4f * t);
        float tremble = 3 * SineWave(t, 11) * MathF.Exp(-3 * t);
        pose.Rotate(Joint.Root, x: swing, z: tremble);
    });

    public static readonly Toy Frame = new() { Name = "Gong frame", CollisionShapes = [], Model = Model.Create(DrawFrame) };

    /// <summary>Disc of the gong, with its cords and swing animation. The origin is at the top of the cords.</summary>
    public static readonly Toy Disc = new()
    {
        Name = "Gong",
        CollisionShapes = [CollisionShape.Box(new(2.3f, 2.4f, .6f), new(0, -1.25f, 0))],
        Model = Model.Create(DrawDisc),
        Controller = new("Gong", new AnimatorLayer("All", WhenTriggered("Gong", ringing), Else(ObjectClips.Resting)))
        {
            Triggers = ["Gong"],
        },
    };

    public static readonly Toy Mallet = new() { Name = "Mallet", CollisionShapes = [], Model = Model.Create(DrawMallet) };

    static void DrawFrame(MeshBuilder mesh)
    {
        mesh.Paint = PagodaHouse.WallColour;
        foreach (float x in stackalloc[] { -1.25f, 1.25f })
        {
            mesh.AddTube(radius: .15f, segments: 8, new(x, 0, 0), new(x, BeamHeight + .08f, 0));
            mesh.AddStandingBox(x, 0, 0, new(.5f, .24f, 1.3f), edgeRadius: .1f);
        }
        mesh.Paint = PagodaHouse.RoofColour;
        mesh.AddTube(radius: .17f, segments: 8, new(-1.75f, BeamHeight + .18f, 0), new(-1.3f, BeamHeight, 0), new(1.3f, BeamHeight, 0),
            new(1.75f, BeamHeight + .18f, 0));
    }

    static void DrawDisc(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw;
        foreach (float x in stackalloc[] { -.5f, .5f }) mesh.AddTube(radius: .04f, segments: 5, new(x, 0, 0), new(x, -.45f, 0));
        mesh.Paint = PagodaHouse.Gold.WithGloss(1);
        using var disc = mesh.PushTransform(new Vector3(0, -1.3f, 0), pitch: -90);
        mesh.AddRevolved(segments: 36, edgeRadius: .05f, new(0, -.1f), new(1.06f, -.1f), new(1.06f, .1f), new(.9f, .14f),
            new(.84f, .06f), new(.42f, .06f), new(.3f, .2f), new(0, .24f));
    }

    static void DrawMallet(MeshBuilder mesh)
    {
        // The colour is light, so that the mallet is visible in front of the monkey's fur at night.
        mesh.Paint = Palette.Honey;
        mesh.AddTube(radius: .08f, segments: 8, new(0, 0, -.2f), new(0, 0, .8f));
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(0, 0, .9f), new Vector3(.22f, .22f, .26f), detail: 5);
    }
}
