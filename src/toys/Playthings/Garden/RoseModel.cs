namespace Toybox.Toys.Playthings;

/// <summary>3D model of a rose.</summary>
static class RoseModel
{
    const int RingCount = 3;

    /// <summary>Ring of petals around the bud of a rose.</summary>
    /// <param name="Lean">Outward tilt of the petals, in degrees.</param>
    /// <param name="StartAngle">Direction of the first petal, in degrees.</param>
    sealed record PetalRing(int PetalCount, float Radius, float Y, float PetalWidth, float Lean, float StartAngle, float Darkness);

    /// <summary>Returns a ring of rose petals. Inner rings are darker, with fewer and steeper petals.</summary>
    /// <param name="index">Index of the ring, from 0 for the outermost ring.</param>
    static PetalRing GetRing(int index) => new(
        PetalCount: 5 - index,
        Radius: .2f - index * .07f,
        Y: 1.16f + index * .05f,
        PetalWidth: .19f - index * .03f,
        Lean: 16 - index * 8,
        StartAngle: index * 40,
        Darkness: index * .06f);

    /// <summary>Draws a rose with three rings of petals around a bud.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        FlowerParts.DrawStem(mesh, height: 1);
        DrawSepals(mesh.SetPaint(Palette.Leaf));
        for (int i = 0; i < RingCount; i++) DrawRing(mesh, petals, GetRing(i));
        DrawBud(mesh.SetPaint(petals.Mix(Palette.Night, .12f).WithGloss(.4f)));
    }

    static void DrawSepals(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.14f, .97f), radii: new(.13f, .04f, .13f), detail: 3);
    }

    static void DrawRing(MeshBuilder mesh, Colour petals, PetalRing ring)
    {
        mesh.Paint = petals.Mix(Palette.Night, ring.Darkness).WithGloss(.4f);
        foreach (var direction in Angle.Directions(ring.PetalCount, ring.StartAngle))
        {
            float yaw = -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
            using var position = mesh.PushTransform(direction.AtRadius(ring.Radius, ring.Y), yaw);
            using var lean = mesh.PushTransform(Vector3.Zero, roll: -ring.Lean);
            mesh.AddSphere(default, radii: new(.075f, .2f, ring.PetalWidth), detail: 5);
        }
    }

    static void DrawBud(MeshBuilder mesh) => mesh.AddSphere(new(0, 1.22f, 0), radii: new(.09f, .17f, .09f), detail: 4);
}
