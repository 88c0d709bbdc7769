using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Creates the brick models of the puzzles with their base plates, bricks and highlighters.</summary>
sealed class PuzzleModelSetup(Scene scene)
{
    /// <summary>Idle time before the player gets a hint, in seconds.</summary>
    const float HintDelay = 4;

    readonly PuzzleBrickSetup brickSetup = new(scene);

    public SceneObject[] Highlighters => brickSetup.Highlighters;

    /// <summary>Adds the brick models of a page to the scene.</summary>
    /// <param name="x">X coordinate of the page.</param>
    public BuildBlueprint AddModels(Page page, Book book, float x)
    {
        var basePlate = AddBasePlate(BasePlates.Create(page.DrawFront ?? book.DrawFront), page.BasePlateColour ?? book.BasePlateColour, x);
        return page.Companion is { } companion ? AddPair(page.Model, companion, basePlate, x) : AddSingleModel(page.Model, basePlate, x);
    }

    FreeBuildBasePlate AddBasePlate(BrickShape shape, Colour colour, float x)
    {
        var sceneObject = scene.Add("Board", new(x, 0, 0));
        var renderer = sceneObject.Add<ModelRenderer>();
        renderer.Model = shape.Model;
        renderer.Colour = colour;
        var basePlate = sceneObject.Add<FreeBuildBasePlate>(shape.AddConnectors);
        basePlate.Interactable = false;
        return basePlate;
    }

    PageBlueprint AddSingleModel(ModelPlan plan, FreeBuildBasePlate basePlate, float x)
    {
        // A model with an odd number of pegs is shifted by half a peg, so that its pegs are above those of the base plate.
        float shift = (plan.Width - BasePlates.Pegs) % 2 * Grid.PegSpacing / 2;
        return AddModel(plan, basePlate, [AddPlace(plan.Name, x + shift)]);
    }

    MultiplePageBlueprints AddPair(ModelPlan plan, ModelPlan companion, FreeBuildBasePlate basePlate, float x)
    {
        const int LeftPlace = 1, MiddlePlace = 2, RightPlace = 3, PlaceCount = 5;
        Transform[] places =
            [.. Enumerable.Range(-MiddlePlace, PlaceCount).Select(i => AddPlace(plan.Name, x + 2 * i * Grid.PegSpacing))];
        var group = scene.Add($"{plan.Name} and {companion.Name}", places[MiddlePlace].Position);
        group.IsActive = false;
        var blueprints = group.Add<MultiplePageBlueprints>();
        blueprints.newBase = basePlate;
        blueprints.spawnPositions = places;
        blueprints.SpawnPosition = MiddlePlace;
        blueprints.multipleBuildBlueprints =
            [AddModel(plan, basePlate, places, LeftPlace), AddModel(companion, basePlate, places, RightPlace)];
        foreach (var blueprint in blueprints.multipleBuildBlueprints) blueprint.Transform.Parent = group.Transform;
        blueprints.referenceImage = TakePicture(picture =>
        {
            plan.AddRenderers(picture);
            companion.AddRenderers(picture.AddChild("Companion", new((plan.Width / 2f + 2) * Grid.PegSpacing, 0, 0)));
        });
        return blueprints;
    }

    Transform AddPlace(string name, float x) => scene.Add("Place of the " + name, new(x, BasePlates.Top, 0)).Transform;

    /// <summary>Adds a single brick model to the scene, including its bricks.</summary>
    /// <param name="placeIndex">Index of the model's position in <paramref name="places"/>.</param>
    /// <param name="basePlate">Base plate on which the model stands.</param>
    /// <param name="places">Available model positions on the page.</param>
    PageBlueprint AddModel(ModelPlan plan, FreeBuildBasePlate basePlate, Transform[] places, int placeIndex = 0)
    {
        var sceneObject = scene.Add(plan.Name, places[placeIndex].Position);
        sceneObject.IsActive = false;
        sceneObject.Add<ModelCelebration>().soundName = plan.SoundName;
        var blueprint = sceneObject.Add<PageBlueprint>();
        blueprint.newBase = basePlate;
        blueprint.spawnPositions = places;
        blueprint.SpawnPosition = placeIndex;
        blueprint.timeOutPeriod = HintDelay;
        blueprint.referenceImage = TakePicture(plan.AddRenderers);
        sceneObject.Add<BuildAssistant>().blueprint = blueprint;
        var row = sceneObject.Add<LooseBrickRow>();
        row.blueprint = blueprint;
        row.bricks = [.. plan.Bricks.Select(brick => brickSetup.AddBrick(plan, brick, blueprint))];
        blueprint.buildComponenets = [.. row.bricks.Select(static brick => brick.kiroBrick)];
        return blueprint;
    }

    /// <summary>Renders a picture of a temporary object.</summary>
    /// <param name="addContent">Adds the renderers to the object.</param>
    static Texture TakePicture(Action<SceneObject> addContent) =>
        new Portrait { Width = 512, Yaw = 0, Pitch = 6, Margin = .06f, Customise = addContent }.CreateTexture();
}
