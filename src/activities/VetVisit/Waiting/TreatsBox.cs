namespace Mobbi.AtTheVet;

/// <summary>3D model of a box of pet treats, with bones sticking out of the top and a bone on the label.</summary>
static class TreatsBox
{
    public static Toy Toy { get; } = SvgPictures.CreateToy("Treat box", static mesh =>
    {
        (float X, float Z, float Yaw)[] treats = [(-.6f, .2f, 20), (0, -.2f, -40), (.6f, .1f, 65), (.2f, .45f, 10), (-.4f, -.45f, 80)];
        mesh.SetPaint(Palette.Poppy).AddStandingBox(new(2.2f, 1.5f, 1.7f), edgeRadius: .16f);
        mesh.SetPaint(Palette.Milk).AddBox(0, .78f, -.86f, new(1.5f, .9f, .08f), edgeRadius: .2f);
        mesh.DrawAt(new(0, .78f, -.95f), DrawBoneOnLabel);
        foreach (var (x, z, yaw) in treats)
            using (mesh.PushTransform(new Vector3(x, 1.55f, z), yaw, roll: 12)) DrawTreat(mesh);
    });

    static void DrawBoneOnLabel(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddTube(radius: .13f, segments: 8, new(-.32f, 0, 0), new(.32f, 0, 0));
        mesh.ForBothSides(.4f, x => mesh.ForBothSides(.12f, y => mesh.AddSphere(new(x, y, 0), radius: .17f, detail: 6)));
    }

    static void DrawTreat(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE8B070)).AddTube(radius: .12f, segments: 6, new(-.3f, 0, 0), new(.3f, 0, 0));
        mesh.ForBothSides(.36f, x => mesh.AddSphere(new(x, .03f, 0), radius: .18f, detail: 5));
    }
}
