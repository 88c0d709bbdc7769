namespace Mobbi.TrainSetGo;

/// <summary>The bricks that make an engine. They are drawn from the side, with the front of the train at the right.</summary>
static class EngineShapes
{
    static readonly Colour brass = Palette.Honey;

    public static readonly BrickShape Boiler = new("Boiler", "oo.", 4, static (b, size) =>
    {
        const float Radius = .9f, Axis = .96f, Nose = .62f;
        float back = -size.X / 2;
        b.Block(-.15f, 0, 0, new(size.X - .3f, .4f, 1.56f), Grid.Edge);
        b.Block(-Grid.Pitch / 2, size.Y - .5f, 0, new(1.55f, .5f, 1.4f), .16f);
        using (b.At(new Vector3(back, Axis, 0), roll: -90))
        {
            b.Turn(28, .12f, new(0, 0), new(Radius, 0), new(Radius, Nose - back), new(0, Nose - back));
            b.Paint = brass;
            foreach (float along in stackalloc[] { .28f, 1.42f })
                b.Turn(new(0, along, 0), 28, .05f, new(Radius - .05f, 0), new(Radius + .07f, 0), new(Radius + .07f, .2f), new(Radius - .05f, .2f));
        }
        using (b.At(-.24f, Axis, -Radius)) b.In(Palette.Milk).Cutout(Shapes.Star(b, .3f), .14f, .04f);
        // Its face is turned half to the child.
        using (b.At(new Vector3(Nose + .04f, Axis, 0), yaw: -48)) Face(b, Radius);
    });

    public static readonly BrickShape Cab = new("Cab", "oo", 6, static (b, size) => CarriageShapes.Cabin(b, size, 0));

    public static readonly BrickShape Chimney = new("Chimney", ".", 3, static (b, size) =>
    {
        b.Brick(1, 2, .26f, pegs: false);
        b.Turn(22, .07f, new(.32f, .2f), new(.27f, .42f), new(.27f, .68f), new(.5f, 1.12f), new(0, 1.12f));
        b.In(Palette.Night).Turn(22, .06f, new(.45f, 1.08f), new(.56f, 1.08f), new(.56f, size.Y), new(.4f, size.Y), new(.36f, 1.2f), new(0, 1.2f));
    });

    public static readonly BrickShape Bell = new("Bell", ".", 2, static (b, _) =>
    {
        b.Brick(1, 2, .18f, pegs: false);
        b.Tube(.06f, 8, new(-.35f, .15f, .2f), new(-.35f, .75f, .1f), new(-.2f, 1.02f, 0), new(.2f, 1.02f, 0), new(.35f, .75f, .1f), new(.35f, .15f, .2f));
        b.In(brass).Turn(20, b.Bend(new(0, .34f), new(.34f, .32f), new(.33f, .4f), new(.23f, .56f), new(.19f, .84f), new(0, .98f)));
        b.In(Palette.Night).Ball(new(0, .3f, 0), .09f, 3);
    });

    public static readonly BrickShape Lamp = new("Lamp", ".", 2, static (b, _) =>
    {
        b.Brick(1, 2, .22f, pegs: false);
        b.Turn(16, .04f, new(.36f, .76f), new(.38f, .84f), new(.1f, 1.02f), new(0, 1.02f));
        using (b.At(0, 1.08f, 0)) b.Hoop(.11f, .035f, 12);
        b.In(brass.Lit(.7f, coloured: true)).Ball(new(0, .52f, 0), new Vector3(.32f, .36f, .32f), 6);
    });

    public static readonly BrickShape Roof = new("Roof", "..", 1, static (b, size) => Canopy(b, size, 3));

    public static readonly BrickShape LongRoof = new("Long roof", ".....", 1, static (b, size) => Canopy(b, size, 7));

    // A low dome with a row of tongues along its eaves.
    static void Canopy(MeshBuilder b, Vector2 size, int tongues)
    {
        const float Eaves = 1.14f;
        float wide = size.X + .26f;
        var dome = Angle.Fan(0, 180, b.Steps(10, 5)).Select(way => new Vector2(way.X * Eaves, .1f + way.Y * .5f));
        using (b.At(Vector3.Zero, yaw: 90)) b.Cutout(b.Closed(.05f, [new(Eaves, 0), .. dome, new(-Eaves, 0)]), wide, .12f);
        b.Paint = Palette.Milk;
        for (int i = 0; i < tongues; i++)
            b.Ball(new(((i + .5f) / tongues - .5f) * (wide - .1f), .06f, .06f - Eaves), new Vector3(wide / tongues / 2, .17f, .09f), 4);
    }

    // It looks along -z.
    static void Face(MeshBuilder b, float radius)
    {
        Vector3 On(float aside, float up) => Vector3.Normalize(new(aside, up, -1)) * radius;
        b.In(Paint.Tinted).Ball(default, radius, 9);
        b.Both(.36f, aside =>
        {
            b.In(Palette.Milk).Dot(On(aside, .24f) * .98f, On(aside, .24f), .25f, 5);
            b.In(Palette.Night).Dot(On(aside * .96f, .22f) * 1.04f, On(aside, .24f), .16f, 4);
            b.In(Palette.Milk).Ball(On(aside - .05f, .29f) * 1.09f, .045f, 2);
            b.In(Palette.Blossom.Shine(.3f)).Dot(On(aside * 2, -.2f), On(aside * 2, -.2f), .14f);
        });
        b.In(Palette.Night).Tube(.05f, 7, On(-.38f, -.24f), On(-.22f, -.41f), On(0, -.47f), On(.22f, -.41f), On(.38f, -.24f));
    }
}
