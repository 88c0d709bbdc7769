namespace Mobbi.ConstructionSite;

/// <summary>Builds the house prefabs, and a translucent highlighter for each brick shape in them.</summary>
sealed class HousePrefabs(SubScene scene)
{
    /// <summary>Shapes of the house bricks, in the same order as their highlighters.</summary>
    readonly List<BrickShape> shapes = [];

    /// <summary>Adds the prefab of a house, including a picture of the finished house.</summary>
    public BuildBlueprint AddHouse(BrickModel house)
    {
        var blueprint = SubScene.MakeTemplate(scene.Add(house.Name)).Add<BuildItBuildBlueprint>();
        blueprint.buildComponenets = [.. house.Parts.Select(part => AddBrick(part, blueprint))];
        var finishedHouse = SiteModels.CreateProp(house.Name, mesh =>
        {
            foreach (var part in house.Parts)
            {
                using var brick = mesh.PushTransform(Grid.GetPosition(part.X, part.Layer, 0));
                mesh.AddModel(part.Shape.Model, part.Colour);
            }
        });
        blueprint.referenceImage = new Portrait(finishedHouse) { Width = 640, Yaw = 12, Pitch = 8 }.CreateTexture();
        return blueprint;
    }

    BuildItKiroBrick AddBrick(BrickModel.Part part, BuildBlueprint blueprint)
    {
        var prefab = new BuildingBrick<BuildItKiroBrick>(part.Shape, part.Colour);
        var sceneObject = scene.Add(prefab, Grid.GetPosition(part.X, part.Layer, 0), parent: blueprint.Transform);
        var brick = sceneObject.Require<BuildItKiroBrick>();
        brick.meshRenderer = sceneObject.Require<Renderer>();
        brick.hookPoint = sceneObject.AddChild("Hook point", new(0, part.Shape.Height, 0)).Transform;
        if (!shapes.Contains(part.Shape)) shapes.Add(part.Shape);
        brick.highlightChoice = shapes.IndexOf(part.Shape);
        return brick;
    }

    /// <summary>Adds the translucent bricks that highlight target positions, in the order of <see cref="shapes"/>.</summary>
    public SceneObject[] AddHighlighters() => [.. shapes.Select(AddHighlighter)];

    /// <summary>Adds a translucent brick that highlights a target position.</summary>
    SceneObject AddHighlighter(BrickShape shape)
    {
        var highlighter = SubScene.MakeTemplate(scene.Add("Highlighter"));
        var renderer = highlighter.AddPart("Look", shape.Model).Require<ModelRenderer>();
        renderer.Role = RenderRole.Transparent;
        renderer.Opacity = .55f;
        return highlighter;
    }
}
