namespace Toybox.Toys.Playthings;

/// <summary>Model of a rose.</summary>
static class RoseModel
{
    /// <summary>Draws a rose whose petals form three rings around a bud.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        FlowerParts.DrawStem(mesh, height: 1);
        DrawSepals(mesh.SetPaint(Palette.Leaf));
        for (int ring = 0; ring < 3; ring++) DrawRing(mesh, petals, ring);
        mesh.SetPaint(petals.Mix(Palette.Night, .12f).WithGloss(.4f)).AddSphere(new(0, 1.22f, 0), radii: new(.09f, .17f, .09f), detail: 4);
    }

    static void DrawSepals(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.14f, .97f), radii: new(.13f, .04f, .13f), detail: 3);
    }

    /// <summary>Draws a ring of petals. Inner rings are darker, and have fewer and steeper petals.</summary>
    /// <param name="ring">Index of the ring, from 0 for the outermost ring.</param>
    static void DrawRing(MeshBuilder mesh, Colour petals, int ring)
    {
        mesh.Paint = petals.Mix(Palette.Night, ring * .06f).WithGloss(.4f);
        float radius = .2f - ring * .07f;
        float height = 1.16f + ring * .05f;
        Vector3 petalSize = new(.075f, .2f, .19f - ring * .03f);
        foreach (var direction in Angle.Directions(5 - ring, startAngle: ring * 40))
        {
            float yaw = -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
            using var position = mesh.PushTransform(direction.AtRadius(radius, height), yaw);
            using var lean = mesh.PushTransform(Vector3.Zero, roll: -16 + ring * 8);
            mesh.AddSphere(default, petalSize, detail: 5);
        }
    }
}
