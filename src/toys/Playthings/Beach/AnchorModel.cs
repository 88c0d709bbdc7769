namespace Toybox.Toys.Playthings;

/// <summary>3D model of an anchor.</summary>
static class AnchorModel
{
    const float ArmRadius = .68f;

    /// <summary>Adds an upright anchor to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        DrawShankAndRing(mesh);
        DrawArms(mesh);
        foreach (float side in Drawing.BothSides) DrawFluke(mesh, side);
    }

    static void DrawShankAndRing(MeshBuilder mesh)
    {
        mesh.AddPole(radius: .09f, bottom: .12f, top: 1.45f, segments: 10);
        using (mesh.PushTransform(0, 1.62f, 0)) mesh.AddUprightRing(radius: .17f, thickness: .06f, segments: 18);
        mesh.AddCrossbar(radius: .075f, left: -.4f, right: .4f, segments: 9, y: 1.25f);
    }

    static void DrawArms(MeshBuilder mesh)
    {
        Vector2 centre = new(0, .78f);
        var arc = Angle.DirectionsBetween(-165, -15, steps: 8).Select(direction => new Vector3(centre + direction * ArmRadius, 0));
        mesh.AddTube(radius: .09f, segments: 10, [.. arc]);
    }

    static void DrawFluke(MeshBuilder mesh, float side)
    {
        var triangle = mesh.RoundedOutline(radius: .04f, new(-.18f, -.05f), new(.18f, -.05f), new(0, .28f));
        using (mesh.PushTransform(new Vector3(side * .69f, .68f, 0), roll: side * 18))
            mesh.AddExtruded(triangle, thickness: .16f, edgeRadius: .06f);
    }
}
