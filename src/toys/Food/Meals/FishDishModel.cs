using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a plate of fish with lemon and peas.</summary>
static class FishDishModel
{
    /// <summary>Adds a plate of fish with lemon and peas to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        PlateModel.Draw(mesh, Palette.Sky.Mix(Palette.Milk, .3f), Palette.Ocean, radius: 1.4f);
        using var _ = mesh.PushTransform(0, .12f, 0);
        DrawFish(mesh);
        using (mesh.PushTransform(new Vector3(.55f, .05f, -.62f), pitch: 65, scale: .26f)) CitrusFruits.DrawSlice(mesh, Palette.Honey);
        DrawPeas(mesh);
    }

    static void DrawFish(MeshBuilder mesh)
    {
        var body = mesh.GetArc(centre: new(-.1f, 0), radii: new(.78f, .42f), from: -155, to: 155, steps: 18, min: 9);
        Vector2[] tail = [new(-1.15f, .42f), new(-1, 0), new(-1.15f, -.42f)];
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Straw, .35f).WithGloss(.4f))
            .AddFlatPlate(new(-.05f, .14f, .1f), mesh.RoundedOutline(radius: .2f, [.. body, .. tail]), thickness: .26f, edgeRadius: .12f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.38f, .28f, .2f), radius: .05f, detail: 3);
        mesh.SetPaint(Crust);
        foreach (float x in stackalloc[] { -.35f, -.1f, .15f })
            using (mesh.PushTransform(new Vector3(x, .27f, .1f), yaw: 25)) mesh.AddBox(new(.06f, .04f, .5f), edgeRadius: .02f, steps: 1);
    }

    static void DrawPeas(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime);
        foreach (var (i, direction) in Angle.Directions(8).Index())
            mesh.AddSphere(new(-.45f + direction.X * .22f, .08f + i % 2 * .1f, -.7f + direction.Y * .14f), radius: .1f, detail: 3);
    }
}
