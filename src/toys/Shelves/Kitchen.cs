using Toybox.Toys.Vehicles;

namespace Toybox.Toys;

// Kitchen. The appliances are three pegs wide, so that they fit side by side. Doors, lids and taps open with the animator parameters "Open"
// or "IsOpen".
public partial class Toy
{
    /// <summary>Cooker with an oven that opens. Four pots fit on top.</summary>
    public static Toy Cooker(Colour? colour = null) => Once((nameof(Cooker), colour), () => Kitchens.Cooker(colour ?? Palette.Milk));

    public static Toy Fridge(Colour? colour = null) => Once((nameof(Fridge), colour), () => Kitchens.Fridge(colour ?? Palette.Sky));

    /// <summary>Sink. Water runs from its tap while the animator parameter "IsOpen" is set.</summary>
    public static Toy Sink(Colour? doors = null, Colour? frame = null) =>
        Once((nameof(Sink), doors, frame), () => Kitchens.Sink(frame ?? Palette.Milk, doors ?? Palette.Lagoon));

    public static Toy KitchenCupboard(Colour? doors = null, Colour? frame = null) => Once((nameof(KitchenCupboard), doors, frame), () =>
        Kitchens.Cupboard(frame ?? Palette.Milk, doors ?? Palette.Lagoon, onWall: false));

    /// <summary>Wall cupboard that fits above the other pieces.</summary>
    public static Toy WallCupboard(Colour? doors = null, Colour? frame = null) =>
        Once((nameof(WallCupboard), doors, frame), () => Kitchens.Cupboard(frame ?? Palette.Milk, doors ?? Palette.Lagoon, onWall: true));

    // Appliances that run while the animator parameter "IsWorking" is set

    public static Toy Microwave(Colour? colour = null) => Once((nameof(Microwave), colour), () =>
        Kitchens.Microwave(colour ?? Palette.Poppy));

    /// <summary>Toaster with two slices of toast that pop up.</summary>
    public static Toy Toaster(Colour? colour = null) => Once((nameof(Toaster), colour), () => Kitchens.Toaster(colour ?? Palette.Poppy));

    /// <summary>Mixer with a whisk that spins and a head that can be lifted.</summary>
    public static Toy Mixer(Colour? colour = null, Colour? bowl = null) =>
        Once((nameof(Mixer), colour, bowl), () => Kitchens.Mixer(colour ?? Palette.Lagoon, bowl ?? Palette.Milk));

    /// <summary>Kettle that rattles while the water boils.</summary>
    public static Toy Kettle(Colour? colour = null) => Once((nameof(Kettle), colour), () => Machines.Kettle(colour ?? Palette.Poppy));

    /// <summary>Kitchen scales with a moving pointer.</summary>
    public static Toy KitchenScales(Colour? colour = null) => Once((nameof(KitchenScales), colour), () =>
        Machines.KitchenScales(colour ?? Palette.Honey));

    // Cooking utensils

    /// <summary>Pot with a lid that opens.</summary>
    public static Toy Pot(Colour? colour = null) => Once((nameof(Pot), colour), () =>
        OpeningToy("Pot", JointedModel(mesh => Crockery.Pot(mesh, colour ?? Palette.Poppy),
            (Joint.Lid, new(0, .7f, 0), mesh => Crockery.PotLid(mesh, colour ?? Palette.Poppy))),
            (pose, open) => { pose.Move(Joint.Lid, .75f * open, .5f * open); pose.Turn(Joint.Lid, z: -55 * open); },
            HoldSocket("Inside", 0, .44f, 0, Joint.Body)));

    public static Toy Pan(Colour? colour = null, Colour? handle = null) => Once((nameof(Pan), colour, handle), () =>
        StaticToy("Pan", mesh => Crockery.Pan(mesh, colour ?? Palette.Night, handle ?? Palette.Poppy))
            .With(HoldSocket("Inside", 0, .08f), GripSocket(1.4f, .25f)));

    public static Toy WoodenSpoon() => Once(nameof(WoodenSpoon), () => StaticToy("Wooden spoon", Crockery.WoodenSpoon));

    public static Toy Spatula(Colour? colour = null) => Once((nameof(Spatula), colour), () =>
        StaticToy("Spatula", mesh => Crockery.Spatula(mesh, colour ?? Palette.Poppy)));

    public static Toy Whisk(Colour? colour = null) => Once((nameof(Whisk), colour), () =>
        StaticToy("Whisk", mesh => Crockery.Whisk(mesh, colour ?? Palette.Lagoon)));

    public static Toy RollingPin(Colour? grips = null) => Once((nameof(RollingPin), grips), () =>
        StaticToy("Rolling pin", mesh => Crockery.RollingPin(mesh, grips ?? Palette.Poppy)));

    public static Toy ChoppingBoard() => Once(nameof(ChoppingBoard), () =>
        StaticToy("Chopping board", Crockery.ChoppingBoard).With(HoldSocket("Top", -.05f, .15f)));

    public static Toy Colander(Colour? colour = null) => Once((nameof(Colander), colour), () =>
        StaticToy("Colander", mesh => Crockery.Colander(mesh, colour ?? Palette.Honey)));

    public static Toy BakingTray() =>
        Once(nameof(BakingTray), () => StaticToy("Baking tray", Crockery.BakingTray).With(HoldSocket("Top", 0, .09f)));

    public static Toy OvenGlove(Colour? colour = null) => Once((nameof(OvenGlove), colour), () =>
        StaticToy("Oven glove", mesh => Crockery.OvenGlove(mesh, colour ?? Palette.Poppy)));

    public static Toy Jar(Colour? inside = null, Colour? lid = null) => Once((nameof(Jar), inside, lid), () =>
        FromModel("Jar", Model.Create(mesh => Crockery.Jar(mesh, inside ?? Palette.Poppy, lid ?? Palette.Honey)), .75f));

    // Crockery and cutlery

    public static Toy Plate(Colour? colour = null, Colour? rim = null) => Once((nameof(Plate), colour, rim), () =>
        StaticToy("Plate", mesh => Crockery.Plate(mesh, colour ?? Palette.Milk, rim ?? Palette.Ocean)).With(HoldSocket("Top", 0, .08f)));

    public static Toy Bowl(Colour? colour = null, Colour? inside = null) => Once((nameof(Bowl), colour, inside), () =>
        StaticToy("Bowl", mesh => Crockery.Bowl(mesh, colour ?? Palette.Sky, inside ?? Palette.Milk)).With(HoldSocket("Inside", 0, .1f)));

    public static Toy MixingBowl(Colour? colour = null) => Once((nameof(MixingBowl), colour), () =>
        StaticToy("Mixing bowl", mesh =>
        {
            Crockery.Bowl(mesh, colour ?? Palette.Honey, Palette.Milk, .95f);
            mesh.In(Palette.Straw.Mix(Palette.Honey, .35f).Shine(.5f))
                .Turn(new(0, .55f, 0), 26, .02f, new(.82f, 0), new(.4f, .06f), new(0, .12f));
            using (mesh.At(new Vector3(.1f, .35f, .05f), roll: -30, scale: 1.15f)) Crockery.WoodenSpoon(mesh);
        }).With(HoldSocket("Inside", 0, .6f)));

    public static Toy Mug(Colour? colour = null, Colour? drink = null, Colour? dots = null) =>
        Once((nameof(Mug), colour, drink, dots), () =>
            FromModel("Mug",
                Model.Create(mesh => Crockery.Mug(mesh, colour ?? Palette.Ocean, drink ?? Palette.Cocoa, dots ?? Palette.Milk)), .75f)
                .With(GripSocket(.38f, .26f)));

    public static Toy Teacup(Colour? colour = null) => Once((nameof(Teacup), colour), () =>
        FromModel("Teacup", Model.Create(mesh => Crockery.Teacup(mesh, colour ?? Palette.Blossom, Palette.Carrot.Mix(Palette.Cocoa, .4f))),
            .85f));

    public static Toy Teapot(Colour? colour = null, Colour? trim = null) => Once((nameof(Teapot), colour, trim), () =>
        FromModel("Teapot", Model.Create(mesh => Crockery.Teapot(mesh, colour ?? Palette.Blossom, trim ?? Palette.Milk)), .65f)
            .With(GripSocket(.64f, .39f)));

    public static Toy Jug(Colour? colour = null) => Once((nameof(Jug), colour), () =>
        FromModel("Jug", Model.Create(mesh => Crockery.Jug(mesh, colour ?? Palette.Lagoon)), .75f).With(GripSocket(.51f, .49f)));

    public static Toy Spoon(Colour? colour = null) => Once((nameof(Spoon), colour), () =>
        StaticToy("Spoon", mesh => Crockery.Spoon(mesh, colour ?? Palette.Poppy)));

    public static Toy Fork(Colour? colour = null) => Once((nameof(Fork), colour), () =>
        StaticToy("Fork", mesh => Crockery.Fork(mesh, colour ?? Palette.Poppy)));

    public static Toy Knife(Colour? colour = null) => Once((nameof(Knife), colour), () =>
        StaticToy("Knife", mesh => Crockery.Knife(mesh, colour ?? Palette.Poppy)));

    public static Toy Tray(Colour? colour = null) => Once((nameof(Tray), colour), () =>
        StaticToy("Tray", mesh => Crockery.Tray(mesh, colour ?? Palette.Honey)).With(HoldSocket("Top", 0, .11f)));

    public static Toy CakeStand(Colour? colour = null) => Once((nameof(CakeStand), colour), () =>
        StaticToy("Cake stand", mesh => Crockery.CakeStand(mesh, colour ?? Palette.Blossom)).With(HoldSocket("Top", 0, .67f)));
}
