namespace Toybox.Toys.Playthings;

/// <summary>Model of a rose.</summary>
static class RoseModel
{
    /// <summary>Draws a rose.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        FlowerParts.DrawStem(mesh, height: 1);
        mesh.SetPaint(Palette.Leaf);
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.14f, .97f), new Vector3(.13f, .04f, .13f), detail: 3);
        for (int ring = 0; ring < 3; ring++)
            foreach (var direction in Angle.Directions(5 - ring, startAngle: ring * 40))
            {
                mesh.Paint = petals.Mix(Palette.Night, ring * .06f).WithGloss(.4f);
                float radius = .2f - ring * .07f;
                using (mesh.PushTransform(direction.AtRadius(radius, 1.16f + ring * .05f),
                    yaw: -float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X))))
                using (mesh.PushTransform(Vector3.Zero, roll: -16 + ring * 8))
                    mesh.AddSphere(default, new Vector3(.075f, .2f, .19f - ring * .03f), detail: 5);
            }
        mesh.SetPaint(petals.Mix(Palette.Night, .12f).WithGloss(.4f)).AddSphere(new(0, 1.22f, 0), new Vector3(.09f, .17f, .09f), detail: 4);
    }
}
