namespace Toybox.Toys;

// Factory methods for crockery and cutlery.
public partial record Toy
{
    public static Toy Plate(Colour? colour = null, Colour? rim = null) =>
        GetOrBuild((colour, rim), () =>
            CreateStaticToy("Plate", mesh => PlateModel.Draw(mesh, colour ?? Palette.Milk, rim ?? Palette.Ocean))
                .WithSockets(CreateHoldSocket("Top", height: .08f)));

    public static Toy Bowl(Colour? colour = null, Colour? inside = null) =>
        GetOrBuild((colour, inside), () =>
            CreateStaticToy("Bowl", mesh => BowlModel.Draw(mesh, colour ?? Palette.Sky, inside ?? Palette.Milk))
                .WithSockets(CreateHoldSocket("Inside", height: .1f)));

    public static Toy MixingBowl(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Mixing bowl", mesh => DrawMixingBowl(mesh, colour ?? Palette.Honey))
                .WithSockets(CreateHoldSocket("Inside", height: .6f)));

    /// <summary>Draws a bowl with dough and a wooden spoon.</summary>
    static void DrawMixingBowl(MeshBuilder mesh, Colour colour)
    {
        BowlModel.Draw(mesh, colour, Palette.Milk, radius: .95f);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Honey, .35f).WithGloss(.5f))
            .AddRevolved(new(0, .55f, 0), segments: 26, edgeRadius: .02f, new(.82f, 0), new(.4f, .06f), new(0, .12f));
        using (mesh.PushTransform(new Vector3(.1f, .35f, .05f), roll: -30, scale: 1.15f)) CookingUtensils.DrawWoodenSpoon(mesh);
    }

    public static Toy Mug(Colour? colour = null, Colour? drink = null, Colour? dots = null) =>
        GetOrBuild((colour, drink, dots), () =>
            FromModel(
                "Mug",
                Model.Create(mesh => CupModels.DrawMug(mesh, colour ?? Palette.Ocean, drink ?? Palette.Cocoa, dots ?? Palette.Milk)),
                size: .75f)
                .WithSockets(CreateGripSocket(height: .26f, x: .38f)));

    public static Toy Teacup(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Teacup",
            mesh => CupModels.DrawTeacup(mesh, colour ?? Palette.Blossom, Palette.Carrot.Mix(Palette.Cocoa, .4f)), size: .85f);

    public static Toy Teapot(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () =>
            FromModel("Teapot", Model.Create(mesh => TeapotModel.Draw(mesh, colour ?? Palette.Blossom, trim ?? Palette.Milk)), size: .65f)
                .WithSockets(CreateGripSocket(height: .39f, x: .64f)));

    public static Toy Jug(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            FromModel("Jug", Model.Create(mesh => JugModel.Draw(mesh, colour ?? Palette.Lagoon)), size: .75f)
                .WithSockets(CreateGripSocket(height: .49f, x: .51f)));

    public static Toy Spoon(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Spoon", mesh => Cutlery.DrawSpoon(mesh, colour ?? Palette.Poppy));

    public static Toy Fork(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Fork", mesh => Cutlery.DrawFork(mesh, colour ?? Palette.Poppy));

    public static Toy Knife(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Knife", mesh => Cutlery.DrawKnife(mesh, colour ?? Palette.Poppy));

    public static Toy Tray(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Tray", mesh => TrayModels.DrawTray(mesh, colour ?? Palette.Honey))
                .WithSockets(CreateHoldSocket("Top", height: .11f)));

    public static Toy CakeStand(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Cake stand", mesh => CakeStandModel.Draw(mesh, colour ?? Palette.Blossom))
                .WithSockets(CreateHoldSocket("Top", height: .67f)));
}
