namespace Mobbi.TrainSetGo;

/// <summary>What stands in the yard. It is paler than the bricks, so that the child's train stands out before it.</summary>
static class YardShapes
{
    /// <summary>From the foot of the loading pillar: its lever, the lowest of its bricks, and the skip that they fall into.</summary>
    public static readonly Vector3 LeverAt = new(.1f, 3.7f, -.78f), Load = new(1.4f, 4.2f, 0), Skip = new(1.4f, .5f, 0);

    static readonly Colour wall = Palette.Plum.Mix(Palette.Sky, .3f).Mix(Palette.Milk, .6f), slate = Palette.Plum.Mix(Palette.Milk, .2f),
        iron = Palette.Night.Mix(Palette.Milk, .25f), timber = Palette.Cocoa.Mix(Palette.Carrot, .45f);

    /// <summary>Two gables side by side, each over a gate for an engine.</summary>
    public static readonly Toy Shed = new()
    {
        Name = "Engine shed", Model = Model.Of(b => b.Both(3.5f * Grid.Pitch, x =>
        {
            const float Half = 3.5f * Grid.Pitch, Eaves = 5 * Grid.Brick, Ridge = Eaves + 1.7f, Deep = 3.4f;
            using var _ = b.At(x, 0, 0);
            b.Wall(7, 5, wall, interlock: false);
            using (b.At(0, 0, Deep / 2))
                b.In(wall).Extrude(b.Closed(.1f, new(-Half, 0), new(Half, 0), new(Half, Eaves), new(0, Ridge), new(-Half, Eaves)),
                    Deep + .6f, .08f);
            using (b.At(0, 0, Deep / 2 - .2f))
                b.In(slate.Shine(.6f))
                    .Extrude(b.Closed(.14f, new(-Half - .25f, Eaves - .2f), new(0, Ridge - .05f), new(Half + .25f, Eaves - .2f),
                    new(Half + .25f, Eaves + .25f), new(0, Ridge + .45f), new(-Half - .25f, Eaves + .25f)), Deep + 1.2f, .14f);
            Gate(b);
            using (b.At(0, Eaves + .5f, -.32f))
            {
                b.In(Palette.Milk).Hoop(.48f, .1f, 18);
                b.In(WindowsAndDoors.Pane).Plaque(.48f, .05f, .02f, 18);
            }
        })),
    };

    public static readonly Toy WaterTower = new()
    {
        Name = "Water tower", Model = Model.Of(b =>
        {
            const float Floor = 3.7f, Radius = 1.35f, Top = Floor + 2;
            b.Paint = timber.Shine(.3f);
            b.Both(1, x => b.Both(1, z => b.Tube(.14f, 8, new(1.15f * x, 0, 1.15f * z), new(.85f * x, Floor, .85f * z))));
            b.Both(1, x => b.Tube(.08f, 6, new(1.08f * x, .8f, -1.08f), new(-.88f * x, Floor - .4f, -.88f)));
            using (b.At(0, Floor - .2f, 0)) b.Coin(Radius + .2f, .24f);
            b.In(Palette.Sky).Turn(new(0, Floor, 0), 24, .2f, new(0, 0), new(Radius, 0), new(Radius, Top - Floor), new(0, Top - Floor));
            b.Paint = Palette.Milk;
            foreach (float y in stackalloc[] { Floor + .3f, Top - .35f })
                using (b.At(0, y, 0)) b.Ring(Radius, .07f);
            using (b.At(0, Floor + .85f, -Radius)) b.Extrude(Symbols.Drop(b, .26f), .2f, .05f);
            b.In(Palette.Poppy).Turn(new(0, Top, 0), 24, .1f, new(0, 0), new(Radius + .3f, 0), new(.1f, 1), new(0, 1));
            b.In(Palette.Honey).Ball(new(0, Top + 1.05f, 0), .18f, 4);
            b.Tube(.17f, 8, new(-Radius + .1f, Floor + .6f, -.3f), new(-Radius - .5f, Floor + .7f, -.5f),
                new(-Radius - .8f, Floor + .5f, -.6f), Spout);
        }),
    };

    public static readonly Toy Pillar = new()
    {
        Name = "Loading pillar", Model = Model.Of(b =>
        {
            const float Top = 6.7f;
            for (int i = 0; i < 7; i++)
                using (b.At(0, i * Grid.Brick, 0))
                    b.In(i % 2 == 0 ? Palette.Plum.Mix(Palette.Milk, .2f) : Palette.Milk)
                        .Block(new(1.2f, Grid.Brick - Grid.Gap, 1.2f), Grid.Edge);
            b.In(Palette.Honey).Block(.75f, Top, 0, new(3, .36f, 1.4f), .14f);
            using (b.At(LeverAt with { Z = -.58f })) b.Plaque(.5f, .12f);
            // The bricks wait between two bars.
            b.In(iron).Both(.55f, x => b.Tube(.06f, 6, Load + new Vector3(x, -.2f, 0), Load with { X = Load.X + x, Y = Top }));
            b.In(Palette.Ocean)
                .Turn(Skip with { Y = 0 }, 18, .08f, new(0, 0), new(.65f, 0), new(.95f, 1.7f), new(.8f, 1.7f), new(.55f, .3f), new(0, .3f));
            using (b.At(Skip with { Y = 1.7f })) b.In(Palette.Milk).Ring(.88f, .11f);
        }),
    };

    /// <summary>Seen from behind, as it is hung.</summary>
    public static readonly Toy Lever = new()
    {
        Name = "Lever", CollisionShapes = [CollisionShape.Sphere(.9f, new(0, .9f, 0))], Model = Model.Of(b =>
        {
            b.In(iron).Tube(.11f, 8, default, new(0, 1.2f, .1f));
            b.Ball(default, .24f, 4);
            b.In(Palette.Poppy).Ball(new(0, 1.3f, .12f), .38f, 6);
        }),
    };

    /// <summary>Where water comes out of the tower.</summary>
    public static Vector3 Spout => new(-2.2f, 3.8f, -.6f);

    static void Gate(MeshBuilder b)
    {
        const float Radius = 1.75f, Spring = 2.4f;
        Vector2[] Arch(float grown) =>
            [new(-Radius - grown, 0), new(Radius + grown, 0), .. Angle.Fan(0, 180, b.Steps(12, 6)).Select(way =>
                new Vector2(0, Spring) + way * (Radius + grown))];
        using (b.At(0, 0, -.4f)) b.In(Palette.Milk).Extrude(b.Closed(.05f, Arch(.28f)), .3f, .08f);
        using (b.At(0, 0, -.5f)) b.In(Palette.Plum.Mix(Palette.Milk, .28f).Shine(.4f)).Extrude(b.Closed(.05f, Arch(0)), .2f, .05f);
        b.Paint = slate;
        for (int plank = -2; plank <= 2; plank++)
        {
            float x = plank * Radius / 3;
            b.Block(x, 0, -.6f, new(plank == 0 ? .1f : .04f, Spring + MathF.Sqrt(Radius * Radius - x * x) - .04f, .04f), .01f, 1);
        }
        b.In(Palette.Honey).Both(.24f, x => b.Ball(new(x, 1.9f, -.66f), .11f, 3));
    }
}
