namespace Toybox.Toys;

// Factory methods for cooking utensils.
public partial record Toy
{
    /// <summary>Returns a pot with a lid that opens.</summary>
    public static Toy Pot(Colour? colour = null) => GetOrBuild(colour, () =>
    {
        var model = CreateJointedModel(
            mesh => CookingPotModel.Draw(mesh, colour ?? Palette.Poppy),
            (Joint.Lid, new(0, .7f, 0), mesh => CookingPotModel.DrawLid(mesh, colour ?? Palette.Poppy)));
        return CreateOpeningToy("Pot", model, TiltLid, CreateHoldSocket("Inside", height: .44f, joint: Joint.Body));

        static void TiltLid(Pose pose, float open)
        {
            pose.Move(Joint.Lid, .75f * open, .5f * open);
            pose.Rotate(Joint.Lid, z: -55 * open);
        }
    });

    public static Toy Pan(Colour? colour = null, Colour? handle = null) =>
        GetOrBuild((colour, handle), () =>
            CreateStaticToy("Pan", mesh => FryingPanModel.Draw(mesh, colour ?? Palette.Night, handle ?? Palette.Poppy))
                .WithSockets(CreateHoldSocket("Inside", height: .08f), CreateGripSocket(height: .25f, x: 1.4f)));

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
            CreateStaticToy("Chopping board", ChoppingBoardModel.Draw)
                .WithSockets(CreateHoldSocket("Top", height: .15f, x: -.05f)));

    public static Toy Colander(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Colander", mesh => ColanderModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy BakingTray() =>
        GetOrBuild(() =>
            CreateStaticToy("Baking tray", TrayModels.DrawBakingTray)
                .WithSockets(CreateHoldSocket("Top", height: .09f)));

    public static Toy OvenGlove(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Oven glove", mesh => OvenGloveModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Jar(Colour? inside = null, Colour? lid = null) =>
        GetOrBuildStatic((inside, lid), "Jar", mesh => JarModel.Draw(mesh, inside ?? Palette.Poppy, lid ?? Palette.Honey), size: .75f);
}
