using Toybox.Toys.Tools;

namespace Mobbi.RecycleAndGo;

/// <summary>Models of the bins, bags and conveyor belts in the sorting hall, and their dimensions in toy units.</summary>
static class HallToys
{
    /// <summary>Height of a bin's rim, in toy units.</summary>
    public const float RimHeight = 3.5f;
    /// <summary>Distance from the centre of a bin to the hinge of its lid, in toy units.</summary>
    public const float HingeOffset = 1.15f;

    /// <summary>Length of one section of a conveyor belt, in toy units.</summary>
    public const float SectionLength = 4.8f;

    /// <summary>Width of a rubbish bag, in toy units.</summary>
    public const float BagWidth = 1.75f;
    /// <summary>Height of a rubbish bag, in toy units.</summary>
    public const float BagHeight = 1.9f;

    static readonly Colour dark = new(0x4A5166);
    static readonly Colour steel = new(0xB9C0CE);
    static readonly Colour amber = new(0xF08A24);
    static readonly Colour leg = new(0xF3ECFF);

    /// <summary>Creates a bin with an open lid and a lowered flag, ready to collect bags.</summary>
    public static InteractiveToy CreateHungryBin(Colour colour) => new("Bin", sceneObject =>
    {
        var body = sceneObject.AddChild("Body").WithModel(bin, colour);
        body.AddChild("Lid", new(0, RimHeight, HingeOffset), new(SO_Bin.OpenAngle, 0, 0)).WithModel(lid, colour.Mix(Palette.Milk, .18f));
        body.AddPart("Face", face, new(0, 0, -1.25f), new(-7.4f, 0, 0));
        body.AddPart("Flag", flag, new(1.55f, RimHeight - .2f, .3f)).Transform.LocalScale = default;
    });

    /// <summary>Model of the body of a bin. Its renderer sets the colour.</summary>
    static readonly Model bin = Model.Create(static mesh =>
    {
        mesh.ForBothSides(1.15f, x => DrawWheel(mesh, x));
        // Tapered body with four sides, one of which faces the camera.
        using var body = mesh.PushTransform(0, .2f, 0, yaw: 45);
        const float TopHeight = RimHeight - .3f;
        mesh.SetPaint(Paint.Tinted.WithGloss(.35f)).AddRevolved(segments: 4, edgeRadius: .22f, new(0, 0), new(1.75f, 0),
            new(2.3f, TopHeight), new(2.08f, TopHeight), new(1.55f, .4f), new(0, .4f));
    });

    static readonly Model lid = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted).AddStandingBox(0, 0, -HingeOffset, new(3.2f, .34f, 2.7f), edgeRadius: .16f, steps: 3);
        mesh.SetPaint(dark).AddBox(0, .12f, -2.55f, new(1.1f, .2f, .25f), edgeRadius: .08f);
    });

    /// <summary>Model of the eyes and the recycling symbol of a bin.</summary>
    static readonly Model face = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f))
            .ForBothSides(.55f, x => mesh.AddSphere(new(x, 2.55f, 0), new Vector3(.42f, .46f, .2f), detail: 7));
        mesh.SetPaint(Palette.Night.WithGloss(.8f))
            .ForBothSides(.5f, x => mesh.AddSphere(new(x, 2.64f, -.17f), new Vector3(.2f, .23f, .08f), detail: 5));
        using (mesh.PushTransform(new Vector3(0, 1.25f, .02f), scale: 1.9f)) CleaningTools.DrawRecyclingSign(mesh.SetPaint(Palette.Milk));
    });

    static readonly Model flag = Model.Create(static mesh =>
    {
        mesh.SetPaint(steel.WithGloss(.6f)).AddTube(radius: .07f, segments: 8, new(0, 0, 0), new(0, 2.1f, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 2.15f, 0), radius: .14f, detail: 4);
        mesh.SetPaint(amber.WithGloss(.2f))
            .AddExtruded(mesh.RoundedOutline(.08f, new(.05f, 1.05f), new(1.35f, 1.5f), new(.05f, 2)), thickness: .12f, edgeRadius: .04f);
    });

    /// <summary>Model of a full rubbish bag that is tied at the top.</summary>
    public static readonly Model Bag = Model.Create(static mesh =>
    {
        DrawSack(mesh);
        DrawCreases(mesh);
        DrawKnot(mesh);
    });

    /// <summary>Model of a section of a conveyor belt with slats. It is long enough for two bags.</summary>
    public static readonly Model Slats = Model.Create(static mesh =>
    {
        const int SlatCount = 4;
        const float SlatWidth = SectionLength / SlatCount;
        mesh.SetPaint(dark).AddBox(0, -.16f, 0, new(SectionLength + .02f, .24f, 1.9f), edgeRadius: .02f, steps: 1);
        for (int i = 0; i < SlatCount; i++)
        {
            mesh.Paint = i % 2 == 0 ? new Colour(0x6A7288) : new Colour(0x8089A0);
            mesh.AddBox((i - 1.5f) * SlatWidth, -.05f, 0, new(SlatWidth - .12f, .1f, 1.86f), edgeRadius: .04f, steps: 1);
        }
    });

    /// <summary>Model of the rails of a conveyor belt. They are longer than the widest screen.</summary>
    public static readonly Model Rails = Model.Create(static mesh =>
    {
        const float RailHeight = -.22f, BoltSpacing = 2.8f, LegSpacing = 7.6f;
        mesh.ForBothSides(1.1f, z => mesh.SetPaint(amber.WithGloss(.35f)).AddBox(0, RailHeight, z, new(90, .5f, .3f), edgeRadius: .1f));
        mesh.Paint = steel.WithGloss(.6f);
        for (int bolt = -15; bolt <= 15; bolt++)
            mesh.AddSphere(new(bolt * BoltSpacing, RailHeight, -1.25f), new Vector3(.13f, .13f, .07f), detail: 4);
        mesh.Paint = leg;
        for (int i = -5; i <= 5; i++)
            mesh.AddBox(i * LegSpacing + LegSpacing / 2, -6, .6f, new(.4f, 11.6f, .4f), edgeRadius: .08f, steps: 1);
    });

    static void DrawWheel(MeshBuilder mesh, float x)
    {
        using var axle = mesh.PushTransform(new Vector3(x, .35f, .75f), roll: 90);
        mesh.SetPaint(dark).AddRevolved(segments: 20, edgeRadius: .08f, new(0, -.2f), new(.38f, -.2f), new(.38f, .2f), new(0, .2f));
    }

    static void DrawSack(MeshBuilder mesh)
    {
        var profile = mesh.CreateSmoothProfile(
            new(0, 0), new(.62f, .04f), new(.9f, .5f), new(.8f, 1.02f), new(.32f, 1.34f), new(.17f, 1.45f), new(0, 1.48f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.55f)).AddRevolved(28, profile);
    }

    /// <summary>Adds the creases that lead to the knot of a rubbish bag, in the current colour.</summary>
    static void DrawCreases(MeshBuilder mesh)
    {
        for (int i = 0; i < 7; i++)
        {
            var direction = Angle.Direction(i * 51.4f);
            mesh.AddTube(radius: .06f, segments: 6, PointAt(radius: .8f, height: 1), PointAt(radius: .5f, height: 1.26f),
                PointAt(radius: .16f, height: 1.46f));

            Vector3 PointAt(float radius, float height) => new(direction.X * radius, height, direction.Y * radius);
        }
    }

    /// <summary>Adds the knot of a rubbish bag: two ears in the current colour, and the string below them.</summary>
    static void DrawKnot(MeshBuilder mesh)
    {
        mesh.ForBothSides(.26f, x => mesh.AddSphere(new(x, 1.66f, 0), new Vector3(.27f, .2f, .13f), detail: 5));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, 1.4f, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.29f, 0), new(.29f, .14f), new(0, .14f));
    }
}
