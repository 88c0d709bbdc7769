using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Slide for the conga dancers: a huge leaf that bends down from a stump.</summary>
static class LeafSlide
{
    /// <summary>Start of the slide, relative to the origin of the model.</summary>
    static readonly Vector3 top = new(1.75f, 1.62f, 0);

    /// <summary>Lower end of the slide, relative to the origin of the model.</summary>
    static readonly Vector3 end = new(0, .2f, 0);

    static readonly Model model = Model.Create(static mesh =>
    {
        DrawStump(mesh);
        DrawLeaf(mesh);
        DrawMidrib(mesh);
    });

    /// <summary>Adds the slide and returns the attach point at its top.</summary>
    public static SlideAttachPoint AddLeafSlide(this SubScene scene)
    {
        var slide = scene.Add("Leaf slide", new(1.3f, 0, DancerStump.Z));
        slide.AddRenderer(model);
        var seat = scene.AddAttachPoint<SlideAttachPoint>("Top of the leaf", slide.Transform.Position + top, yaw: -90);
        seat.path = slide.Add<WayPath>(static path => path.points = [top, new(1.1f, 1.25f, 0), new(.7f, .35f, 0), end]);
        seat.startSeekPoint = scene.AddMarker("Bounce target", new(.1f, 0, CongaAnimal.FrontDepth));
        return seat;
    }

    static void DrawStump(MeshBuilder mesh)
    {
        const float Height = 1.52f;
        mesh.SetPaint(JungleTree.Bark.Mix(Palette.Straw, .2f).WithGloss(.25f));
        mesh.AddRevolved(new(top.X + .1f, 0, 0), segments: 20, edgeRadius: .08f, new(0, 0), new(.55f, 0), new(.42f, .5f),
            new(.4f, Height), new(0, Height));
    }

    /// <summary>Adds the leaf of the slide: a tube that is stretched sideways and thickest in the middle.</summary>
    static void DrawLeaf(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x8FD34A).WithGloss(.6f));
        using var _ = mesh.PushScale(z: 3);
        mesh.AddTube(10, static t => .06f + .15f * MathF.Sin(.5f + 2.35f * t), new(top.X + .55f, top.Y - .12f, 0),
            new(top.X - .1f, top.Y - .16f, 0), new(.95f, .78f, 0), new(.3f, .12f, 0), new(-.3f, .04f, 0));
    }

    static void DrawMidrib(MeshBuilder mesh)
    {
        const float Z = -.02f;
        mesh.SetPaint(new Colour(0xDDF08A).WithGloss(.5f));
        mesh.AddTube(radius: .05f, segments: 8, new(top.X + .5f, top.Y + .02f, Z), new(.98f, .95f, Z), new(.32f, .3f, Z),
            new(-.2f, .2f, Z));
    }
}
