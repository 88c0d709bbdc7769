namespace Mobbi.ConstructionSite;

/// <summary>Builds the surroundings of the building plot: the street, the hoarding, and the building materials behind the house.</summary>
static class BuildYard
{
    /// <summary>Adds the surroundings of a building plot.</summary>
    public static void AddYard(this SubScene scene, Vector3 plot)
    {
        scene.Add(new StreetBackdrop
        {
            SquarePaving = Pattern.Strewn(new(0xD8BC9C), new(0xC8A884)),
            KerbZ = 26,
            HousesZ = 34,
            Width = 120,
            RoofColour = new(0xD88878),
        });
        scene.Add("Street").AddModel("Look", BuildStreet.CreateModel(plot));
        scene.Add("Hoarding", new(0, 0, 11)).AddPart("Look", BuildModels.Hoarding);
        scene.AddScaffold(-8.6f, Palette.Carrot);
        scene.AddScaffold(10.4f, Palette.Lagoon);
        AddToy(Toy.RoadBarrier(Palette.Poppy), new(-9, 0, 8.4f)).AddTapResponse(sound: "cone");
        AddToy(Toy.RoadBarrier(Palette.Poppy), new(9.4f, 0, 8.4f)).AddTapResponse(sound: "cone");
        AddToy(YardToys.CreatePipes(Palette.Sky), new(-1.2f, 0, 9.2f), yaw: 20).AddTapResponse(sound: "bucket", movement: "Shake");
        AddToy(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), new(1.6f, 0, 9), yaw: 250).AddTapResponse(sound: "wheelbarrow");
        scene.AddCrate(new(-4.9f, 0, 8.8f));

        SceneObject AddToy(Toy toy, Vector3 position, float yaw = 0) => scene.Add(toy, position, yaw, scale: 1.3f);
    }

    static void AddScaffold(this SubScene scene, float x, Colour walls) => scene.Add("Scaffold", new(x, 0, 13.5f))
        .AddPart("Look", BuildModels.CreateScaffold(walls))
        .WithBoxCollider(new(5.6f, 5.4f, 2.6f), new(0, 2.7f, 0), isTrigger: true)
        .AddTapResponse(sound: "wood_knock", movement: "Shake");

    /// <summary>Adds a crate with a picture of a hard hat.</summary>
    static void AddCrate(this SubScene scene, Vector3 position)
    {
        var crate = scene.Add("Crate", position, new(0, 15, 0))
            .AddPart("Look", BuildModels.Crate)
            .WithBoxCollider(new(1.1f), new(0, .55f, 0));
        crate.Add<RunTimeTexture>().blockTexture = new Portrait(Toy.HardHat(Palette.Honey)) { Width = 128, Margin = .15f }.CreateTexture();
        crate.AddTapResponse(sound: "wood_knock");
    }
}
