namespace Mobbi.TrainSetGo;

/// <summary>Six pieces of luggage with flat lids, each of a shape and a colour of its own. They look along z, as people do.</summary>
static class Luggage
{
    static readonly Paint brass = Palette.Honey, leather = Palette.Cocoa.Shine(.4f);

    public static readonly (Toy Toy, Vector3 Size)[] All =
    [
        Piece("Trunk", new(2.2f, 1.25f, 1.3f), Trunk), Piece("Hat box", new(1.5f, 1.1f, 1.4f), HatBox),
        Piece("Suitcase", new(2.15f, .9f, 1.35f), Suitcase), Piece("Kit bag", new(2, 1.1f, 1.15f), KitBag),
        Piece("Hamper", new(1.85f, 1.1f, 1.25f), Hamper), Piece("Spotted case", new(1.55f, 1.2f, 1.05f), SpottedCase),
    ];

    static (Toy, Vector3) Piece(string name, Vector3 size, Action<MeshBuilder, Vector3> draw) =>
        (new() { Name = name, Model = Model.Later(b => draw(b, size)), Solids = [] }, size);

    // Packed in a hurry: a sock hangs out.
    static void Trunk(MeshBuilder b, Vector3 size)
    {
        float front = size.Z / 2;
        b.In(Palette.Ocean).Block(size with { Y = .84f }, .12f);
        b.Block(0, .84f, 0, size with { Y = size.Y - .84f }, .16f);
        b.In(brass).Both(.72f, x => b.Block(x, 0, 0, new(.2f, size.Y + .02f, size.Z + .08f), .09f));
        b.Box(0, .8f, front, new(.38f, .42f, .16f), .07f);
        b.In(Palette.Night).Dot(new(0, .78f, front + .08f), Vector3.UnitZ, .07f);
        b.In(leather).Both(size.X / 2, x => b.Tube(.06f, 6, new(x, .6f, -.25f), new(x * 1.1f, .45f, 0), new(x, .6f, .25f)));
        b.In(Palette.Poppy.Shine(.1f)).Tube(.1f, 7, new(.42f, .85f, front - .05f), new(.42f, .74f, front + .1f),
            new(.42f, .34f, front + .1f), new(.22f, .24f, front + .1f));
        b.In(Palette.Milk.Shine(.1f)).Ball(new(.2f, .24f, front + .1f), .115f, 3);
        b.Ball(new(.42f, .6f, front + .1f), new Vector3(.12f, .06f, .12f), 3);
    }

    static void HatBox(MeshBuilder b, Vector3 size)
    {
        float radius = size.X / 2;
        b.Panels(24, Outline.Open(.08f, 2, new(0, 0), new(radius - .05f, 0), new(radius - .05f, .85f)),
            [.. Enumerable.Range(0, 12).Select(static i => (Paint)(i % 2 == 0 ? Palette.Blossom : Palette.Milk))]);
        using (b.At(0, size.Y - .32f, 0)) b.In(Palette.Berry.Mix(Palette.Blossom, .35f)).Coin(radius + .03f, .32f, .1f);
        b.In(brass).Both(.22f, x => b.Ball(new(x, .9f, radius + .02f), new Vector3(.22f, .16f, .09f), 4));
        b.Both(.16f, x => b.Tube(.05f, 6, new(0, .88f, radius + .04f), new(x, .52f, radius)));
        b.In(Palette.Carrot).Ball(new(0, .9f, radius + .08f), .1f, 3);
    }

    // It lies flat, and has been to many places.
    static void Suitcase(MeshBuilder b, Vector3 size)
    {
        float front = size.Z / 2;
        b.In(Palette.Poppy).Block(size, .22f, 3);
        b.In(Palette.Milk).Box(0, size.Y / 2, 0, new(size.X + .05f, .1f, size.Z + .05f), .05f);
        b.In(leather).Both(.68f, x => b.Block(x, -.01f, 0, new(.18f, size.Y + .03f, size.Z + .08f), .09f));
        Handle(b.In(Palette.Night), size.Y / 2, front);
        b.In(brass).Both(.68f, x => b.Box(x, size.Y / 2, front + .03f, new(.28f, .26f, .1f), .04f));
        b.Both(size.X / 2, x =>
        {
            b.In(Palette.Sky).Dot(new(x, .46f, .2f), new(x, 0, 0), .24f);
            b.In(brass).Dot(new(x, .46f, -.26f), new(x, 0, 0), .18f);
        });
    }

    static void KitBag(MeshBuilder b, Vector3 size)
    {
        float radius = size.Y / 2;
        using (b.At(new Vector3(size.X / 2, radius, 0), roll: 90))
        {
            b.In(Palette.Leaf.Shine(.25f)).Coin(radius, size.X, .3f, 20);
            b.In(Palette.Milk.Shine(.25f)).Both(.45f, y => b.Turn(new Vector3(0, size.X / 2 + y - .09f, 0), 20, .03f,
                new(0, 0), new(radius + .03f, 0), new(radius + .03f, .18f), new(0, .18f)));
        }
        b.In(Palette.Lime.Shine(.25f)).Both(size.X / 2, x => b.Dot(new(x * .98f, radius, 0), new(x, 0, 0), .32f, 4));
        b.In(Palette.Milk).Tube(.06f, 6, new(-.45f, .75f, radius), new(-.3f, .4f, radius + .1f), new(.3f, .4f, radius + .1f),
            new(.45f, .75f, radius));
    }

    static void Hamper(MeshBuilder b, Vector3 size)
    {
        const int Rows = 4;
        const float Row = .22f;
        for (int i = 0; i < Rows; i++)
            b.In(Palette.Straw.Mix(Palette.Carrot, i % 2 == 0 ? .65f : .4f).Shine(.3f))
                .Block(0, i * Row, 0, new(size.X - .28f + i * .07f, Row + .03f, size.Z - .24f + i * .06f), .11f);
        // The corners of a chequered cloth.
        for (int i = 0; i < 7; i++)
            b.In((i % 2 == 0 ? Palette.Poppy : Palette.Milk).Shine(.1f))
                .Box((i - 3) * .26f, .8f, 0, new(.26f, .26f, size.Z + .04f), .06f, 1);
        b.In(Palette.Carrot.Shine(.3f)).Block(0, .9f, 0, new(size.X + .08f, size.Y - .9f, size.Z + .1f), .09f);
        b.In(leather).Box(0, .78f, size.Z / 2 + .04f, new(.2f, .5f, .08f), .04f);
    }

    static void SpottedCase(MeshBuilder b, Vector3 size)
    {
        float front = size.Z / 2;
        b.In(Palette.Plum).Block(size, .26f, 3);
        b.In(brass).Box(0, .86f, 0, new(size.X + .04f, .09f, size.Z + .04f), .04f);
        Handle(b, .86f, front);
        b.Paint = Palette.Milk;
        foreach (var (x, y) in new[] { (-.42f, .58f), (0, .34f), (.42f, .58f) })
            b.Both(front, z => b.Dot(new(x, y, z), new(0, 0, z), .15f));
        b.Both(size.X / 2, x => b.Dot(new(x, .48f, 0), new(x, 0, 0), .19f));
    }

    static void Handle(MeshBuilder b, float y, float z) =>
        b.Tube(.07f, 7, new(-.3f, y, z), new(-.24f, y - .08f, z + .2f), new(.24f, y - .08f, z + .2f), new(.3f, y, z));
}
