namespace Toybox.Toys.Food;

/// <summary>Models of drinks in their final size.</summary>
static class Drinks
{
    /// <summary>
    /// Draws the contents of a glass: the drink, a straw and a slice of fruit. The glass itself is a separate, transparent model.
    /// </summary>
    public static void DrawDrink(MeshBuilder mesh, Colour drink, Colour slice)
    {
        mesh.SetPaint(drink.WithGloss(.9f))
            .AddRevolved(segments: 22, edgeRadius: .03f, new(0, .08f), new(.2f, .08f), new(.245f, .6f), new(0, .6f));
        DrawStraw(mesh, new(-.05f, .12f, .05f), length: .95f, stripes: Palette.Poppy);
        using (mesh.PushTransform(new Vector3(.24f, .56f, -.06f), yaw: 25, roll: -8, scale: .19f)) Fruits.DrawSlice(mesh, slice);
    }

    /// <summary>Draws a striped drinking straw with a bent upper end.</summary>
    /// <param name="foot">Position of the lower end.</param>
    static void DrawStraw(MeshBuilder mesh, Vector3 foot, float length, Colour stripes)
    {
        using var _ = mesh.PushTransform(foot);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .04f, segments: 7, default, new(.04f, length * .75f, 0), new(.2f, length, 0));
        mesh.SetPaint(stripes);
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 1; i < 5; i++) mesh.AddSphere(new(.008f * i, length * .17f * i, 0), new Vector3(.044f, .03f, .044f), detail: 3);
    }

    /// <summary>Draws a juice carton with a flat top, a straw and a picture of an orange.</summary>
    public static void DrawJuiceCarton(MeshBuilder mesh, Colour colour)
    {
        DrawCarton(mesh, colour, mesh => mesh.AddSphere(default, new Vector3(.13f, .13f, .03f), detail: 5));
        DrawStraw(mesh, new(.14f, .76f, 0), length: .5f, stripes: colour);
    }

    /// <summary>Draws a milk carton with a gable top, a cap and a picture of a drop.</summary>
    public static void DrawMilkCarton(MeshBuilder mesh, Colour colour)
    {
        DrawCarton(mesh, colour, mesh => mesh.AddExtruded(Symbols.CreateDrop(mesh, radius: .09f), thickness: .04f, edgeRadius: .015f));
        DrawGableTop(mesh.SetPaint(colour.WithGloss(.35f)));
        using (mesh.PushTransform(new Vector3(0, .9f, -.15f), pitch: -48))
            mesh.SetPaint(Palette.Poppy).AddCylinder(radius: .1f, height: .09f, edgeRadius: .02f, segments: 16);
    }

    /// <summary>Draws the lower part of a drink carton.</summary>
    /// <param name="drawPicture">Draws the picture on the front of the carton. The current paint is the colour of the carton.</param>
    static void DrawCarton(MeshBuilder mesh, Colour colour, Action<MeshBuilder> drawPicture)
    {
        mesh.SetPaint(colour.WithGloss(.35f)).AddStandingBox(new(.62f, .8f, .46f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.35f)).AddStandingBox(0, .14f, 0, new(.635f, .4f, .475f), edgeRadius: .05f);
        mesh.SetPaint(colour).DrawAt(new(0, .34f, -.245f), drawPicture);
    }

    static void DrawGableTop(MeshBuilder mesh)
    {
        var gable = mesh.RoundedOutline(.03f,
            new(-.22f, .78f), new(.22f, .78f), new(.04f, 1.02f), new(.04f, 1.14f), new(-.04f, 1.14f), new(-.04f, 1.02f));
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) mesh.AddExtruded(gable, thickness: .6f, edgeRadius: .03f);
    }

    public static void DrawMilkBottle(MeshBuilder mesh, Colour cap)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.9f)).AddRevolved(segments: 24, Outline.SmoothOpen(
            new(0, 0), new(.24f, 0), new(.28f, .04f), new(.28f, .55f), new(.24f, .7f), new(.14f, .86f), new(.13f, 1.02f),
            new(0, 1.04f)));
        mesh.SetPaint(cap)
            .AddRevolved(new(0, .98f, 0), segments: 18, edgeRadius: .03f, new(0, 0), new(.16f, 0), new(.15f, .1f), new(0, .1f));
    }

    /// <summary>Draws a drinking bottle for a school bag.</summary>
    public static void DrawBottle(MeshBuilder mesh, Colour colour, Colour cap)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .07f,
            new(0, 0), new(.27f, 0), new(.27f, .32f), new(.23f, .42f), new(.27f, .52f), new(.27f, .85f), new(0, .85f));
        mesh.SetPaint(cap).AddRevolved(new(0, .82f, 0), segments: 20, edgeRadius: .05f,
            new(0, 0), new(.25f, 0), new(.2f, .16f), new(.09f, .2f), new(.09f, .32f), new(0, .32f));
        mesh.AddTube(radius: .03f, segments: 6, new(.22f, .92f, 0), new(.34f, 1.08f, 0), new(.12f, 1.14f, 0));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .66f, -.27f), Symbols.CreateStar(mesh, radius: .12f), thickness: .04f, edgeRadius: .015f);
    }

    /// <summary>Draws a milkshake without its glass, topped with cream, a cherry and a straw.</summary>
    public static void DrawMilkshake(MeshBuilder mesh, Colour shake)
    {
        mesh.SetPaint(shake.WithGloss(.8f)).AddRevolved(segments: 26, edgeRadius: .04f,
            new(0, 0), new(.24f, 0), new(.22f, .07f), new(.12f, .14f), new(.2f, .28f), new(.3f, .82f), new(0, .82f));
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddMetaballs(
            [new(0, .86f, 0, .24f), new(.14f, .86f, .08f, .17f), new(-.14f, .86f, -.02f, .17f), new(0, .86f, -.15f, .17f),
                new(0, 1.05f, 0, .14f), new(.02f, 1.18f, 0, .07f)],
            blendDistance: .08f, detail: 8);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.03f, 1.25f, 0), radius: .09f, detail: 4);
        DrawStraw(mesh, new(-.12f, .8f, .08f), length: .62f, stripes: Palette.Ocean);
    }

    /// <summary>Draws a baby bottle with measuring marks.</summary>
    public static void DrawBabyBottle(MeshBuilder mesh, Colour ring)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.9f)).AddCylinder(radius: .23f, height: .6f, edgeRadius: .07f, segments: 24);
        mesh.SetPaint(ring)
            .AddRevolved(new(0, .58f, 0), segments: 22, edgeRadius: .04f, new(0, 0), new(.24f, 0), new(.22f, .14f), new(0, .14f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f)).AddRevolved(new(0, .71f, 0), segments: 18, Outline.SmoothOpen(
            new(.17f, 0), new(.15f, .06f), new(.07f, .12f), new(.075f, .2f), new(.04f, .26f), new(0, .27f)));
        if (mesh.Level != DetailLevel.Far) DrawScale(mesh.SetPaint(ring));

        static void DrawScale(MeshBuilder mesh)
        {
            const float LongMark = .16f, ShortMark = .1f;
            foreach (var (i, length) in new[] { LongMark, ShortMark, LongMark, ShortMark }.Index())
                mesh.AddBox(.06f, .14f + i * .1f, -.228f, new(length, .025f, .02f), edgeRadius: .008f, steps: 1);
        }
    }
}
