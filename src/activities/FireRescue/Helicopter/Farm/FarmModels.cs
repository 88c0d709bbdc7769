namespace Mobbi.FireRescue;

/// <summary>Carrots that grow, and the bed where they do.</summary>
static class FarmModels
{
    /// <summary>How far a ripe carrot comes out of the soil, in the units of toys.</summary>
    public const float Rise = 1.35f;

    public static readonly Model Bed = Model.Of(static b =>
    {
        b.Paint = Palette.Cocoa.Shine(.1f);
        b.Block(new(9.6f, .34f, 3.2f), .17f);
        b.Paint = Palette.Cocoa.Mix(Palette.Carrot, .18f).Shine(.1f);
        foreach (float x in stackalloc[] { -3, 0, 3 }) b.Ball(new(x, .2f, 0), new Vector3(1.15f, .42f, 1.05f), 8);
    });

    /// <summary>A bare round bed with a border of stones, in the units of the world.</summary>
    public static readonly Model FlowerBed = BackdropParts.Draw(static b =>
    {
        b.Paint = Palette.Cocoa.Mix(Palette.Straw, .25f).Shine(.1f);
        b.Ball(default, new Vector3(1.3f, .1f, .9f), 9);
        foreach (var way in Angle.Directions(20))
        {
            b.Paint = Palette.Milk.Mix(Palette.Night, .08f + .08f * MathF.Abs(way.X * way.Y)).Shine(.3f);
            b.Ball(new(way.X * 1.35f, .06f, way.Y * .95f), new Vector3(.2f, .13f, .15f), 4);
        }
    });

    /// <summary>A mound of earth with a way in.</summary>
    public static readonly Model Burrow = BackdropParts.Draw(static b =>
    {
        b.Paint = Palette.Cocoa.Mix(Palette.Straw, .35f).Shine(.1f);
        b.Ball(new(0, 0, .3f), new Vector3(.8f, .72f, .6f), 9);
        b.Paint = Palette.Leaf.Mix(Palette.Lime, .5f).Shine(.1f);
        b.Ball(new(0, .3f, .42f), new Vector3(.72f, .55f, .5f), 9);
        b.Paint = Palette.Cocoa.Mix(Palette.Night, .6f).Shine(0);
        b.Ball(new(0, .18f, -.14f), new Vector3(.42f, .4f, .2f), 8);
    });

    /// <summary>The joints are those that <see cref="HelicopterMoves.Carrot"/> moves.</summary>
    public static readonly Toy Carrot = new()
    {
        Name = "Carrot plant",
        Puppet = Plant(),
        CollisionShapes = [CollisionShape.Sphere(1.35f, new(0, .9f, 0))],
    };

    static RiggedModel Plant()
    {
        var plant = new RiggedModel { UnitSize = 1 };
        plant.AddBone(Joint.Body, Joint.Root, new(0, .1f, 0));
        plant.Add(Joint.Body, Model.Of(static b =>
        {
            b.Paint = Palette.Carrot.Shine(.6f);
            b.Revolve(16, .14f, new(.06f, -1.75f), new(.5f, -.15f), new(.56f, .14f), new(.4f, .36f), new(0, .4f));
            b.Paint = Palette.Carrot.Mix(Palette.Cocoa, .25f).Shine(.4f);
            foreach (var (high, yaw) in new[] { (-.3f, 200f), (-.7f, 150), (-1, 230) })
                using (b.At(new Vector3(0, high, 0), yaw: yaw))
                    b.Ball(new(0, 0, .46f + high * .26f), new Vector3(.16f, .035f, .05f), 3);
        }));
        plant.AddBone(Joint.Hair, Joint.Body, new(0, .3f, 0));
        plant.Add(Joint.Hair, Model.Of(static b => Leaves(b, 3, .75f, .13f)));
        plant.AddBone(Joint.Head, Joint.Body, new(0, .3f, 0));
        plant.Add(Joint.Head, Model.Of(static b => Leaves(b, 7, 1.7f, .17f)));
        return plant;
    }

    static void Leaves(MeshBuilder b, int count, float high, float thick)
    {
        for (int i = 0; i < count; i++)
        {
            b.Paint = (i % 2 == 0 ? Palette.Leaf : Palette.Lime).Shine(.3f);
            var way = Angle.Direction(360f / count * i + 20) * (i % 3 * .12f + .3f) * high;
            float top = high * (1 - i % 3 * .12f);
            b.Tube(7, t => thick * (.5f + MathF.Sin(t * 3)), new(0, -.1f, 0), new(way.X * .45f, top * .6f, way.Y * .45f),
                new(way.X, top, way.Y));
        }
    }
}
