namespace Mobbi.Farm;

/// <summary>3D models shared by several farm scenes.</summary>
static class FarmToys
{
    public static readonly Toy HayBale = new() { Name = "Hay bale", Model = Model.Create(DrawHayBale) };

    /// <summary>Creates a rig that lets a toy tilt. Objects attached to its body joint tilt with it.</summary>
    /// <param name="pivotHeight">Height of the pivot above the ground, in model units.</param>
    public static RiggedModel CreateTiltingRig(Toy toy, float pivotHeight)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, pivotHeight, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, -pivotHeight, 0)) mesh.AddModel(toy.Model!);
        }));
        return model;
    }

    static void DrawHayBale(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .55f).WithGloss(.1f);
        mesh.AddStandingBox(new(3, 1.5f, 1.8f), edgeRadius: .3f);

        DrawStalks(mesh);
        Vector3 cord = new(.1f, 1.54f, 1.86f);
        mesh.Paint = Palette.Cocoa;
        mesh.ForBothSides(.65f, x => mesh.AddStandingBox(x, 0, 0, cord, edgeRadius: .04f, steps: 1));
    }

    static void DrawStalks(MeshBuilder mesh)
    {
        const float Spacing = 1.05f, RowHeight = .45f;
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .45f).WithGloss(0);
        for (int row = 0; row < 2; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                float stagger = (row + column) % 2 * .15f;
                float y = RowHeight + row * RowHeight + stagger;
                mesh.AddBox(column * Spacing - Spacing, y, -.9f, new(.5f, .06f, .06f), edgeRadius: .02f, steps: 1);
            }
        }
    }
}
