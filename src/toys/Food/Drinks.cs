namespace Toybox.Toys.Food;

/// <summary>Something for thirsty figures. Told in units of the world.</summary>
static class Drinks
{
    public static void Straw(MeshBuilder b, Vector3 from, float high, Colour stripe)
    {
        b.In(Palette.Milk).Tube(.04f, 7, from, from + new Vector3(.04f, high * .75f, 0), from + new Vector3(.2f, high, 0));
        b.In(stripe);
        if (b.Level != DetailLevel.Far) for (int i = 1; i < 5; i++) b.Ball(from + new Vector3(.008f * i, high * .17f * i, 0),
            new Vector3(.044f, .03f, .044f), 3);
    }

    /// <summary>What is in a glass; the glass itself is seen through.</summary>
    public static void Filling(MeshBuilder b, Colour drink, Colour slice)
    {
        b.In(drink.Shine(.9f)).Revolve(22, .03f, new(0, .08f), new(.2f, .08f), new(.245f, .6f), new(0, .6f));
        Straw(b, new(-.05f, .12f, .05f), .95f, Palette.Poppy);
        using (b.At(new Vector3(.24f, .56f, -.06f), yaw: 25, roll: -8, scale: .19f)) Fruits.Slice(b, slice);
    }

    public static void Carton(MeshBuilder b, Colour colour, Action<MeshBuilder> sign, bool gable)
    {
        b.In(colour.Shine(.35f)).Block(new(.62f, .8f, .46f), .05f);
        b.In(Palette.Milk.Shine(.35f)).Block(0, .14f, 0, new(.635f, .4f, .475f), .05f);
        using (b.At(0, .34f, -.245f)) sign(b);
        if (!gable)
        {
            Straw(b, new(.14f, .76f, 0), .5f, colour);
            return;
        }
        b.In(colour.Shine(.35f));
        using (b.At(Vector3.Zero, yaw: 90)) b.Extrude(b.Closed(.03f, new(-.22f, .78f), new(.22f, .78f), new(.04f, 1.02f), new(.04f, 1.14f),
            new(-.04f, 1.14f), new(-.04f, 1.02f)), .6f, .03f);
        using (b.At(new Vector3(0, .9f, -.15f), pitch: -48)) b.In(Palette.Poppy).Revolve(16, .02f, new(0, 0), new(.1f, 0), new(.1f, .09f),
            new(0, .09f));
    }

    public static void MilkBottle(MeshBuilder b, Colour cap)
    {
        b.In(Palette.Milk.Shine(.9f)).Revolve(24, Outline.Soft(new(0, 0), new(.24f, 0), new(.28f, .04f), new(.28f, .55f), new(.24f, .7f),
            new(.14f, .86f), new(.13f, 1.02f), new(0, 1.04f)));
        b.In(cap).Turn(new(0, .98f, 0), 18, .03f, new(0, 0), new(.16f, 0), new(.15f, .1f), new(0, .1f));
    }

    /// <summary>For a school bag.</summary>
    public static void Bottle(MeshBuilder b, Colour colour, Colour cap)
    {
        b.In(colour).Revolve(24, .07f, new(0, 0), new(.27f, 0), new(.27f, .32f), new(.23f, .42f), new(.27f, .52f), new(.27f, .85f),
            new(0, .85f));
        b.In(cap).Turn(new(0, .82f, 0), 20, .05f, new(0, 0), new(.25f, 0), new(.2f, .16f), new(.09f, .2f), new(.09f, .32f), new(0, .32f));
        b.Tube(.03f, 6, new(.22f, .92f, 0), new(.34f, 1.08f, 0), new(.12f, 1.14f, 0));
        using (b.At(0, .66f, -.27f)) b.In(Palette.Milk).Extrude(Symbols.Star(b, .12f), .04f, .015f);
    }

    public static void Milkshake(MeshBuilder b, Colour shake)
    {
        b.In(shake.Shine(.8f)).Revolve(26, .04f, new(0, 0), new(.24f, 0), new(.22f, .07f), new(.12f, .14f), new(.2f, .28f), new(.3f, .82f),
            new(0, .82f));
        b.In(Palette.Milk.Shine(.4f)).Blob([new(0, .86f, 0, .24f), new(.14f, .86f, .08f, .17f), new(-.14f, .86f, -.02f, .17f),
            new(0, .86f, -.15f, .17f), new(0, 1.05f, 0, .14f), new(.02f, 1.18f, 0, .07f)], .08f, 8);
        b.In(Palette.Poppy).Ball(new(.03f, 1.25f, 0), .09f, 4);
        Straw(b, new(-.12f, .8f, .08f), .62f, Palette.Ocean);
    }

    public static void BabyBottle(MeshBuilder b, Colour ring)
    {
        b.In(Palette.Milk.Shine(.9f)).Revolve(24, .07f, new(0, 0), new(.23f, 0), new(.23f, .6f), new(0, .6f));
        b.In(ring).Turn(new(0, .58f, 0), 22, .04f, new(0, 0), new(.24f, 0), new(.22f, .14f), new(0, .14f));
        b.In(Palette.Straw.Mix(Palette.Carrot, .3f)).Turn(new(0, .71f, 0), 18,
            Outline.Soft(new(.17f, 0), new(.15f, .06f), new(.07f, .12f), new(.075f, .2f), new(.04f, .26f), new(0, .27f)));
        if (b.Level != DetailLevel.Far) for (int i = 0; i < 4; i++) b.In(ring).Box(.06f, .14f + i * .1f, -.228f,
            new(i % 2 == 0 ? .16f : .1f, .025f, .02f), .008f, 1);
    }
}
