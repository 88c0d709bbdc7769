namespace Toybox.Toys.Scenery;

/// <summary>3D models of flowers on long stems.</summary>
public static class Flowers
{
    public static void AddFlower(this MeshBuilder mesh, Colour petalColour, Colour centreColour, float height = .9f)
    {
        mesh.Paint = Palette.Leaf;
        mesh.AddTube(radius: .06f, segments: 6, new(0, 0, 0), new(.03f, height * .5f, 0), new(0, height, 0));
        mesh.AddSphere(new(.2f, height * .35f, 0), radii: new(.2f, .06f, .1f), detail: 3);
        using (mesh.PushTransform(new Vector3(0, height + .1f, -.05f), pitch: 25))
        {
            mesh.Paint = petalColour;
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 5, inner: .2f, outer: .36f), thickness: .16f, edgeRadius: .07f);
            mesh.Paint = centreColour;
            mesh.AddSphere(new(0, 0, -.08f), radii: new(.15f, .15f, .09f), detail: 4);
        }
    }

    /// <summary>Adds a tall sunflower to the mesh.</summary>
    public static void AddSunflower(this MeshBuilder mesh, float height = 3)
    {
        mesh.Paint = Palette.Leaf;
        mesh.AddTube(radius: .1f, segments: 8, new(0, 0, 0), new(.08f, height * .5f, 0), new(0, height, 0));
        foreach (var (y, side) in new[] { (.35f, 1f), (.55f, -1f) })
            using (mesh.PushTransform(new Vector3(side * .35f, height * y, -.05f), roll: side * 24))
                mesh.AddSphere(default, radii: new(.42f, .08f, .22f), detail: 5);
        using (mesh.PushTransform(new Vector3(0, height + .15f, -.1f), pitch: 14))
        {
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 12, inner: .55f, outer: .95f), thickness: .18f, edgeRadius: .08f);
            mesh.Paint = Palette.Cocoa.WithGloss(.4f);
            mesh.AddSphere(new(0, 0, -.1f), radii: new(.5f, .5f, .18f), detail: 7);
        }
    }

    public static void AddTulip(this MeshBuilder mesh, Colour petals)
    {
        mesh.Paint = Palette.Leaf;
        mesh.AddPole(radius: .06f, bottom: 0, top: .8f, segments: 6);
        foreach (float side in Drawing.BothSides)
            using (mesh.PushScale(z: 2))
                mesh.AddTube(segments: 6, t => .03f + .05f * MathF.Sin(t * MathF.PI),
                    new(0, 0, 0), new(side * .2f, .35f, 0), new(side * .3f, .75f, 0));
        mesh.Paint = petals;
        foreach (var direction in Angle.Directions(5))
            mesh.AddSphere(direction.AtRadius(.1f, 1), radii: new(.17f, .27f, .17f), detail: 5);
    }
}
