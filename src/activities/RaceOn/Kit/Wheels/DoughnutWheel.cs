using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like an iced doughnut.</summary>
static class DoughnutWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(new Colour(0xE0A45A)).AddFlatRing(radius: .56f, thickness: .32f, segments: 30);
        // Icing.
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Berry, .15f).WithGloss(1));
        using (mesh.PushTransform(0, .1f, 0)) mesh.AddFlatRing(radius: .56f, thickness: .3f, segments: 30);
        AddSprinkles(mesh);
        // Hub.
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .26f, height: .14f, edgeRadius: .06f, segments: 18);
    });

    static void AddSprinkles(MeshBuilder mesh)
    {
        Colour[] sprinkleColours = [Palette.Sky, Palette.Carrot, Palette.Leaf, Palette.Honey];
        foreach (var (i, direction) in Angle.Directions(14, startAngle: 8).Index())
        {
            float distance = i % 2 == 0 ? .45f : .68f;
            mesh.SetPaint(sprinkleColours[i % sprinkleColours.Length]);
            using (mesh.PushTransform(new Vector3(direction.X * distance, HalfThickness + .035f, direction.Y * distance), yaw: i * 57))
                mesh.AddBox(new(.18f, .07f, .07f), edgeRadius: .03f, steps: 1);
        }
    }
}
