namespace Toybox.Toys;

// Factory methods for pet and bird food.
public partial record Toy
{
    public static Toy PetFood(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Pet food", mesh => FoodForPets.DrawFoodBowl(mesh, bowl ?? Palette.Poppy, Palette.Carrot));

    public static Toy PetWater(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Pet water", mesh => FoodForPets.DrawWaterBowl(mesh, bowl ?? Palette.Ocean));

    public static Toy Bone(Colour? colour = null) => GetOrBuild(colour, () =>
    {
        var model = Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, .48f, 0)) FoodForPets.DrawBone(mesh, colour ?? Palette.Milk);
        });
        return FromModel("Bone", model, size: .36f);
    });

    public static Toy BirdFood() =>
        GetOrBuildStatic("Bird food", FoodForPets.DrawSeedBall);
}
