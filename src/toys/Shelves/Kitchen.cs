using Toybox.Toys.Vehicles;

namespace Toybox.Toys;

// Toys for the kitchen. The appliances are three pegs wide, so that they fit side by side. Doors, lids and taps open with the animator
// parameters "Open" or "IsOpen".
public partial class Toy
{
    /// <summary>Returns a cooker with an oven that opens. Four pots fit on top.</summary>
    public static Toy Cooker(Colour? colour = null) =>
        GetOrBuild(colour, () => CookerModel.Create(colour ?? Palette.Milk));

    public static Toy Fridge(Colour? colour = null) =>
        GetOrBuild(colour, () => Fridges.CreateFridge(colour ?? Palette.Sky));

    /// <summary>Returns a sink. Water runs from its tap while the animator parameter "IsOpen" is set.</summary>
    public static Toy Sink(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => SinkModel.Create(frame ?? Palette.Milk, doors ?? Palette.Lagoon));

    public static Toy KitchenCupboard(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => KitchenCupboardModels.CreateCupboard(frame ?? Palette.Milk, doors ?? Palette.Lagoon));

    /// <summary>Returns a wall cupboard that fits above the other kitchen furniture.</summary>
    public static Toy WallCupboard(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => KitchenCupboardModels.CreateWallCupboard(frame ?? Palette.Milk, doors ?? Palette.Lagoon));

    // Appliances that run while the animator parameter "IsWorking" is set

    public static Toy Microwave(Colour? colour = null) =>
        GetOrBuild(colour, () => MicrowaveModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns a toaster with two slices of toast that pop up.</summary>
    public static Toy Toaster(Colour? colour = null) =>
        GetOrBuild(colour, () => ToasterModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns a mixer with a whisk that spins and a head that can be lifted.</summary>
    public static Toy Mixer(Colour? colour = null, Colour? bowl = null) =>
        GetOrBuild((colour, bowl), () => StandMixerModel.Create(colour ?? Palette.Lagoon, bowl ?? Palette.Milk));

    /// <summary>Returns a kettle that rattles while the water boils.</summary>
    public static Toy Kettle(Colour? colour = null) =>
        GetOrBuild(colour, () => KettleModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns kitchen scales with a moving pointer.</summary>
    public static Toy KitchenScales(Colour? colour = null) =>
        GetOrBuild(colour, () => KitchenScalesModel.Create(colour ?? Palette.Honey));

    // Cooking utensils

    /// <summary>Returns a pot with a lid that opens.</summary>
    public static Toy Pot(Colour? colour = null) => GetOrBuild(colour, () =>
    {
        var model = CreateJointedModel(
            mesh => CookingPotModel.Draw(mesh, colour ?? Palette.Poppy),
            (Joint.Lid, new(0, .7f, 0), mesh => CookingPotModel.DrawLid(mesh, colour ?? Palette.Poppy)));
        return CreateOpeningToy("Pot", model, TiltLid, CreateHoldSocket("Inside", 0, height: .44f, 0, Joint.Body));

        static void TiltLid(Pose pose, float open)
        {
            pose.Move(Joint.Lid, .75f * open, .5f * open);
            pose.Rotate(Joint.Lid, z: -55 * open);
        }
    });

    public static Toy Pan(Colour? colour = null, Colour? handle = null) => GetOrBuild((colour, handle),
        () => CreateStaticToy("Pan", mesh => FryingPanModel.Draw(mesh, colour ?? Palette.Night, handle ?? Palette.Poppy))
        .WithSockets(CreateHoldSocket("Inside", 0, height: .08f), CreateGripSocket(1.4f, height: .25f)));

    public static Toy WoodenSpoon() =>
        GetOrBuildStatic("Wooden spoon", CookingUtensils.DrawWoodenSpoon);

    public static Toy Spatula(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Spatula", mesh => CookingUtensils.DrawSpatula(mesh, colour ?? Palette.Poppy));

    public static Toy Whisk(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Whisk", mesh => WhiskModel.Draw(mesh, colour ?? Palette.Lagoon));

    public static Toy RollingPin(Colour? grips = null) =>
        GetOrBuildStatic(grips, "Rolling pin", mesh => RollingPinModel.Draw(mesh, grips ?? Palette.Poppy));

    public static Toy ChoppingBoard() =>
        GetOrBuild(() =>
            CreateStaticToy("Chopping board", ChoppingBoardModel.Draw).WithSockets(CreateHoldSocket("Top", -.05f, height: .15f)));

    public static Toy Colander(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Colander", mesh => ColanderModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy BakingTray() =>
        GetOrBuild(() => CreateStaticToy("Baking tray", TrayModels.DrawBakingTray).WithSockets(CreateHoldSocket("Top", 0, height: .09f)));

    public static Toy OvenGlove(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Oven glove", mesh => OvenGloveModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Jar(Colour? inside = null, Colour? lid = null) =>
        GetOrBuildStatic((inside, lid), "Jar", mesh => JarModel.Draw(mesh, inside ?? Palette.Poppy, lid ?? Palette.Honey), size: .75f);

    // Crockery and cutlery

    public static Toy Plate(Colour? colour = null, Colour? rim = null) => GetOrBuild((colour, rim),
        () => CreateStaticToy("Plate", mesh => PlateModel.Draw(mesh, colour ?? Palette.Milk, rim ?? Palette.Ocean))
        .WithSockets(CreateHoldSocket("Top", 0, height: .08f)));

    public static Toy Bowl(Colour? colour = null, Colour? inside = null) => GetOrBuild((colour, inside),
        () => CreateStaticToy("Bowl", mesh => BowlModel.Draw(mesh, colour ?? Palette.Sky, inside ?? Palette.Milk))
        .WithSockets(CreateHoldSocket("Inside", 0, height: .1f)));

    public static Toy MixingBowl(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Mixing bowl", mesh =>
        {
            BowlModel.Draw(mesh, colour ?? Palette.Honey, Palette.Milk, radius: .95f);
            mesh.SetPaint(Palette.Straw.Mix(Palette.Honey, .35f).WithGloss(.5f))
                .AddRevolved(new(0, .55f, 0), segments: 26, edgeRadius: .02f, new(.82f, 0), new(.4f, .06f), new(0, .12f));
            using (mesh.PushTransform(new Vector3(.1f, .35f, .05f), roll: -30, scale: 1.15f)) CookingUtensils.DrawWoodenSpoon(mesh);
        }).WithSockets(CreateHoldSocket("Inside", 0, height: .6f)));

    public static Toy Mug(Colour? colour = null, Colour? drink = null, Colour? dots = null) =>
        GetOrBuild((colour, drink, dots), () =>
            FromModel(
                "Mug",
                Model.Create(mesh => CupModels.DrawMug(mesh, colour ?? Palette.Ocean, drink ?? Palette.Cocoa, dots ?? Palette.Milk)),
                size: .75f)
                .WithSockets(CreateGripSocket(.38f, height: .26f)));

    public static Toy Teacup(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Teacup",
            mesh => CupModels.DrawTeacup(mesh, colour ?? Palette.Blossom, Palette.Carrot.Mix(Palette.Cocoa, .4f)), size: .85f);

    public static Toy Teapot(Colour? colour = null, Colour? trim = null) => GetOrBuild((colour, trim),
        () => FromModel("Teapot", Model.Create(mesh => TeapotModel.Draw(mesh, colour ?? Palette.Blossom, trim ?? Palette.Milk)),
            size: .65f).WithSockets(CreateGripSocket(.64f, height: .39f)));

    public static Toy Jug(Colour? colour = null) =>
        GetOrBuild(colour, () => FromModel("Jug", Model.Create(mesh => JugModel.Draw(mesh, colour ?? Palette.Lagoon)), size: .75f)
            .WithSockets(CreateGripSocket(.51f, height: .49f)));

    public static Toy Spoon(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Spoon", mesh => Cutlery.DrawSpoon(mesh, colour ?? Palette.Poppy));

    public static Toy Fork(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Fork", mesh => Cutlery.DrawFork(mesh, colour ?? Palette.Poppy));

    public static Toy Knife(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Knife", mesh => Cutlery.DrawKnife(mesh, colour ?? Palette.Poppy));

    public static Toy Tray(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Tray", mesh => TrayModels.DrawTray(mesh, colour ?? Palette.Honey))
            .WithSockets(CreateHoldSocket("Top", 0, height: .11f)));

    public static Toy CakeStand(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Cake stand", mesh => CakeStandModel.Draw(mesh, colour ?? Palette.Blossom))
            .WithSockets(CreateHoldSocket("Top", 0, height: .67f)));
}
