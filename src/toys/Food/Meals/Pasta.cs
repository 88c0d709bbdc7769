using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>
/// 3D models of noodles and spaghetti. They are about two units wide, and the factory methods of <see cref="Toy"/> scale them to their
/// final size.
/// </summary>
static class Pasta
{
    /// <summary>
    /// Adds noodles with an egg, spring onions and chopsticks to the mesh, without the bowl. See <see cref="Bowls.DrawBowlful"/>.
    /// </summary>
    public static void DrawNoodles(MeshBuilder mesh)
    {
        new NoodleNest(radius: .78f, height: .1f, Palette.Honey.Mix(Palette.Milk, .45f)).Draw(mesh);
        mesh.DrawAt(new(.35f, .16f, .12f), DrawHalfEgg);
        DrawSpringOnions(mesh.SetPaint(Palette.Lime));
        mesh.SetPaint(Palette.Poppy).ForBothSides(.07f, DrawChopstick);

        void DrawChopstick(float x) =>
            mesh.AddTube(radius: .035f, segments: 6, new(-.15f + x, .15f, .3f), new(-1.15f + x * 1.6f, .75f, .75f));
    }

    static void DrawHalfEgg(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk)
            .AddTaperedCylinder(bottomRadius: .26f, topRadius: .24f, height: .12f, edgeRadius: .05f, segments: 18);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .3f)).AddSphere(new(0, .11f, 0), radii: new(.14f, .07f, .14f), detail: 4);
    }

    static void DrawSpringOnions(MeshBuilder mesh)
    {
        Vector2[] positions = [new(-.3f, -.35f), new(-.45f, .05f), new(-.1f, -.1f), new(.15f, -.45f)];
        foreach (var position in positions)
            using (mesh.PushTransform(position.AtHeight(.2f))) mesh.AddFlatRing(radius: .075f, thickness: .03f, segments: 8);
    }

    /// <summary>Adds a plate of spaghetti with tomato sauce and meatballs to the mesh.</summary>
    public static void DrawSpaghetti(MeshBuilder mesh)
    {
        PlateModel.Draw(mesh, Palette.Milk, Palette.Poppy, radius: 1.3f);
        using var _ = mesh.PushTransform(0, .12f, 0);
        new NoodleNest(radius: .95f, height: .24f, Palette.Honey.Mix(Palette.Milk, .3f)).Draw(mesh);
        DrawSauceAndMeatballs(mesh);
        mesh.SetPaint(Palette.Leaf).AddSphere(new(.05f, .9f, 0), radii: new(.14f, .04f, .09f), detail: 3);
    }

    static void DrawSauceAndMeatballs(MeshBuilder mesh)
    {
        Vector4[] sauce =
            [new(0, .38f, 0, .36f), new(.3f, .32f, .1f, .28f), new(-.28f, .32f, -.05f, .28f), new(.02f, .3f, -.3f, .24f)];
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddMetaballs(sauce, blendDistance: .12f, detail: 7);
        mesh.SetPaint(Meat.WithGloss(.3f)).AddSphere(new(-.18f, .72f, .05f), radius: .22f, detail: 5);
        mesh.AddSphere(new(.26f, .66f, -.08f), radius: .21f, detail: 5);
    }
}
