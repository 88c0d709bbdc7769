using static Mobbi.PlayHouse.FurnitureExtensions;

namespace Mobbi.PlayHouse;

/// <summary>3D models of the parts of the bed. The foot of the bed points along the positive z axis.</summary>
static class BedModels
{
    /// <summary>3D model of the wooden bed frame, with a star on the headboard and the footboard.</summary>
    public static readonly Model Frame = Model.Create(static mesh =>
    {
        const float EndZ = 1.42f;
        mesh.SetPaint(Wood).AddStandingBox(0, .14f, 0, new(1.66f, .22f, 2.8f), edgeRadius: .06f);
        mesh.DrawAt(new(0, 0, -EndZ), static mesh => DrawEnd(mesh, height: 1.45f));
        mesh.DrawAt(new(0, 0, EndZ), static mesh => DrawEnd(mesh, height: .78f));
    });

    /// <summary>3D model of the mattress and the pillow. The origin is at the top of the mattress.</summary>
    public static readonly Model Mattress = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(0, -.28f, 0, new(1.54f, .28f, 2.72f), edgeRadius: .1f, steps: 3);
        DrawPillow(mesh);
    });

    /// <summary>Adds the headboard or the footboard of the bed to a mesh: two posts with a star between them.</summary>
    static void DrawEnd(MeshBuilder mesh, float height)
    {
        const float HalfWidth = .8f;
        float shoulderHeight = height - .35f;
        mesh.ForBothSides(HalfWidth + .02f, x => mesh.DrawAt(new(x, 0, 0), mesh => DrawPost(mesh, height)));
        var board = mesh.RoundedOutline(.3f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, shoulderHeight), new(0, height),
            new(-HalfWidth, shoulderHeight));
        using var _ = mesh.PushTransform(0, .2f, 0);
        mesh.SetPaint(Wood.Mix(Palette.Milk, .25f)).AddExtruded(board, thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey.WithGlow(.5f)).DrawAt(new(0, height - .42f, 0), static mesh =>
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .2f), thickness: .17f, edgeRadius: .03f));
    }

    static void DrawPost(MeshBuilder mesh, float height)
    {
        mesh.SetPaint(Wood).AddTube(radius: .08f, segments: 10, new(0, .05f, 0), new(0, height, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, height + .08f, 0), radius: .12f, detail: 5);
    }

    static void DrawPillow(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .1f, -1.02f), pitch: 12);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGloss(.1f)).AddBox(new(1.2f, .26f, .66f), edgeRadius: .12f, steps: 3);
    }
}
