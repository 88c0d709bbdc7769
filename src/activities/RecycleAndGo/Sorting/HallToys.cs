using Toybox.Toys.Tools;

namespace Mobbi.RecycleAndGo;

/// <summary>Models of the bins, bags and conveyor belts in the sorting hall, in toy units.</summary>
static class HallToys
{
    /// <summary>Height of a bin's rim.</summary>
    public const float RimHeight = 3.5f;
    /// <summary>Distance from the middle of a bin to the hinge of its lid.</summary>
    public const float Hinge = 1.15f;

    /// <summary>Length of one section of a conveyor belt.</summary>
    public const float Section = 4.8f;

    /// <summary>Width of a bag.</summary>
    public const float BagWidth = 1.75f;
    /// <summary>Height of a bag.</summary>
    public const float BagHeight = 1.9f;

    static readonly Colour dark = new(0x4A5166);
    static readonly Colour steel = new(0xB9C0CE);
    static readonly Colour amber = new(0xF08A24);
    static readonly Colour leg = new(0xF3ECFF);

    /// <summary>Creates a bin with an open lid and a lowered flag.</summary>
    public static InteractiveToy HungryBin(Colour colour) => new("Bin", sceneObject =>
    {
        var body = sceneObject.AddChild("Body").WithModel(Bin, colour);
        body.AddChild("Lid", new(0, RimHeight, Hinge), new(SO_Bin.OpenAngle, 0, 0)).WithModel(Lid, colour.Mix(Palette.Milk, .18f));
        body.AddPart("Face", Face, new(0, 0, -1.25f), new(-7.4f, 0, 0));
        body.AddPart("Flag", Flag, new(1.55f, RimHeight - .2f, .3f)).Transform.LocalScale = default;
    });

    /// <summary>Body of a bin, which is tinted by its renderer.</summary>
    static readonly Model Bin = Model.Create(static mesh =>
    {
        mesh.In(dark);
        foreach (float x in stackalloc[] { -1.15f, 1.15f })
            using (mesh.At(new Vector3(x, .35f, .75f), roll: 90))
                mesh.Revolve(20, .08f, new(0, -.2f), new(.38f, -.2f), new(.38f, .2f), new(0, .2f));
        // Tapered body with four sides, one of which faces the camera.
        using (mesh.At(0, .2f, 0, yaw: 45))
            mesh.In(Paint.Tinted.Shine(.35f)).Revolve(4, .22f, new(0, 0), new(1.75f, 0),
                new(2.3f, RimHeight - .3f), new(2.08f, RimHeight - .3f), new(1.55f, .4f), new(0, .4f));
    });

    static readonly Model Lid = Model.Create(static mesh =>
    {
        mesh.In(Paint.Tinted).Block(0, 0, -Hinge, new(3.2f, .34f, 2.7f), .16f, 3);
        mesh.In(dark).Box(0, .12f, -2.55f, new(1.1f, .2f, .25f), .08f);
    });

    /// <summary>Eyes and recycling symbol of a bin.</summary>
    static readonly Model Face = Model.Create(static mesh =>
    {
        mesh.In(Palette.Milk.Shine(.5f)).Both(.55f, x => mesh.AddSphere(new(x, 2.55f, 0), new Vector3(.42f, .46f, .2f), 7));
        mesh.In(Palette.Night.Shine(.8f)).Both(.5f, x => mesh.AddSphere(new(x, 2.64f, -.17f), new Vector3(.2f, .23f, .08f), 5));
        using (mesh.At(new Vector3(0, 1.25f, .02f), scale: 1.9f)) Cleaners.Arrows(mesh.In(Palette.Milk));
    });

    static readonly Model Flag = Model.Create(static mesh =>
    {
        mesh.In(steel.Shine(.6f)).AddTube(.07f, 8, new(0, 0, 0), new(0, 2.1f, 0));
        mesh.In(Palette.Honey).AddSphere(new(0, 2.15f, 0), .14f, 4);
        mesh.In(amber.Shine(.2f)).Extrude(mesh.Closed(.08f, new(.05f, 1.05f), new(1.35f, 1.5f), new(.05f, 2)), .12f, .04f);
    });

    /// <summary>Full bag that is tied at the top.</summary>
    public static readonly Model Bag = Model.Create(static mesh =>
    {
        mesh.In(Paint.Tinted.Shine(.55f)).Revolve(28, mesh.SmoothProfile(
            new(0, 0), new(.62f, .04f), new(.9f, .5f), new(.8f, 1.02f), new(.32f, 1.34f), new(.17f, 1.45f), new(0, 1.48f)));
        // Creases that lead to the knot.
        for (int i = 0; i < 7; i++)
        {
            var direction = Angle.Direction(i * 51.4f);
            mesh.AddTube(.06f, 6, new(direction.X * .8f, 1, direction.Y * .8f), new(direction.X * .5f, 1.26f, direction.Y * .5f),
                new(direction.X * .16f, 1.46f, direction.Y * .16f));
        }
        mesh.Both(.26f, x => mesh.AddSphere(new(x, 1.66f, 0), new Vector3(.27f, .2f, .13f), 5));
        mesh.In(Palette.Milk).Turn(new(0, 1.4f, 0), 16, .05f, new(0, 0), new(.29f, 0), new(.29f, .14f), new(0, .14f));
    });

    /// <summary>Section of a conveyor belt with slats. It has room for two bags.</summary>
    public static readonly Model Slats = Model.Create(static mesh =>
    {
        mesh.In(dark).Box(0, -.16f, 0, new(Section + .02f, .24f, 1.9f), .02f, 1);
        for (int i = 0; i < 4; i++)
            mesh.In(i % 2 == 0 ? new(0x6A7288) : new Colour(0x8089A0))
                .Box((i - 1.5f) * Section / 4, -.05f, 0, new(Section / 4 - .12f, .1f, 1.86f), .04f, 1);
    });

    /// <summary>Rails of a conveyor belt. They are longer than the widest screen.</summary>
    public static readonly Model Rails = Model.Create(static mesh =>
    {
        foreach (float z in stackalloc[] { -1.1f, 1.1f }) mesh.In(amber.Shine(.35f)).Box(0, -.22f, z, new(90, .5f, .3f), .1f);
        for (int i = -15; i <= 15; i++) mesh.In(steel.Shine(.6f)).AddSphere(new(i * 2.8f, -.22f, -1.25f), new Vector3(.13f, .13f, .07f), 4);
        for (int i = -5; i <= 5; i++) mesh.In(leg).Box(i * 7.6f + 3.8f, -6, .6f, new(.4f, 11.6f, .4f), .08f, 1);
    });
}
