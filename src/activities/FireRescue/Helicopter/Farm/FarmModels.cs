namespace Mobbi.FireRescue;

/// <summary>3D models for the vegetable patch of a helicopter mission, such as the carrot plant and the flower bed.</summary>
static class FarmModels
{
    /// <summary>Height by which a ripe carrot pops out of the soil, in toy units.</summary>
    public const float RiseHeight = 1.35f;

    // Joints are named after parts of a figure, so the carrot plant uses those of the hair and the head for its leaves.
    public const Joint SmallLeaves = Joint.Hair;
    public const Joint LargeLeaves = Joint.Head;

    public static readonly Model Bed = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.1f);
        mesh.AddStandingBox(new(9.6f, .34f, 3.2f), edgeRadius: .17f);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .18f).WithGloss(.1f);
        foreach (float x in stackalloc[] { -3, 0, 3 }) mesh.AddSphere(new(x, .2f, 0), new Vector3(1.15f, .42f, 1.05f), detail: 8);
    });

    /// <summary>3D model of a round flower bed with a stone border, in world units.</summary>
    public static readonly Model FlowerBed = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .25f).WithGloss(.1f);
        mesh.AddSphere(default, new Vector3(1.3f, .1f, .9f), detail: 9);
        foreach (var direction in Angle.Directions(20))
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .08f + .08f * MathF.Abs(direction.X * direction.Y)).WithGloss(.3f);
            mesh.AddSphere(new(direction.X * 1.35f, .06f, direction.Y * .95f), new Vector3(.2f, .13f, .15f), detail: 4);
        }
    });

    /// <summary>3D model of a rabbit burrow: a mound of earth with an entrance.</summary>
    public static readonly Model Burrow = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .35f).WithGloss(.1f);
        mesh.AddSphere(new(0, 0, .3f), new Vector3(.8f, .72f, .6f), detail: 9);
        mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .5f).WithGloss(.1f);
        mesh.AddSphere(new(0, .3f, .42f), new Vector3(.72f, .55f, .5f), detail: 9);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Night, .6f).WithGloss(0);
        mesh.AddSphere(new(0, .18f, -.14f), new Vector3(.42f, .4f, .2f), detail: 8);
    });

    /// <summary>3D model of the carrot plant, rigged for <see cref="CarrotAnimation.Controller"/>.</summary>
    public static readonly Toy CarrotPlant = new()
    {
        Name = "Carrot plant",
        RiggedModel = BuildCarrotPlant(),
        CollisionShapes = [CollisionShape.Sphere(1.35f, new(0, .9f, 0))],
    };

    static RiggedModel BuildCarrotPlant()
    {
        Vector3 crown = new(0, .3f, 0);
        var plant = new RiggedModel { UnitSize = 1 };
        plant.AddBone(Joint.Body, Joint.Root, new(0, .1f, 0));
        plant.AddPart(Joint.Body, Model.Create(DrawCarrot));
        plant.AddBone(SmallLeaves, Joint.Body, crown);
        plant.AddPart(SmallLeaves, Model.Create(static mesh => DrawLeaves(mesh, count: 3, height: .75f, thickness: .13f)));
        plant.AddBone(LargeLeaves, Joint.Body, crown);
        plant.AddPart(LargeLeaves, Model.Create(static mesh => DrawLeaves(mesh, count: 7, height: 1.7f, thickness: .17f)));
        return plant;
    }

    static void DrawCarrot(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot.WithGloss(.6f);
        mesh.AddRevolved(segments: 16, edgeRadius: .14f, new(.06f, -1.75f), new(.5f, -.15f), new(.56f, .14f), new(.4f, .36f), new(0, .4f));
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .25f).WithGloss(.4f);
        DrawGroove(mesh, -.3f, yaw: 200);
        DrawGroove(mesh, -.7f, yaw: 150);
        DrawGroove(mesh, -1, yaw: 230);
    }

    static void DrawGroove(MeshBuilder mesh, float y, float yaw)
    {
        float carrotRadius = .46f + y * .26f;
        using var _ = mesh.PushTransform(new Vector3(0, y, 0), yaw: yaw);
        mesh.AddSphere(new(0, 0, carrotRadius), new Vector3(.16f, .035f, .05f), detail: 3);
    }

    static void DrawLeaves(MeshBuilder mesh, int count, float height, float thickness)
    {
        for (int i = 0; i < count; i++)
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Leaf : Palette.Lime).WithGloss(.3f);
            var lean = Angle.Direction(360f / count * i + 20) * (i % 3 * .12f + .3f) * height;
            float top = height * (1 - i % 3 * .12f);
            mesh.AddTube(7, t => thickness * (.5f + MathF.Sin(t * 3)),
                new(0, -.1f, 0), new(lean.X * .45f, top * .6f, lean.Y * .45f), new(lean.X, top, lean.Y));
        }
    }
}
