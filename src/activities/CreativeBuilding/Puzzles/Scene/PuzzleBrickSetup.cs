using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Creates the bricks of the puzzle models, and the highlighters that mark their target positions.</summary>
sealed class PuzzleBrickSetup(Scene scene)
{
    readonly BrickHighlighters highlighters = new(scene);
    readonly BlockTextures blockTextures = new();

    public SceneObject[] Highlighters => highlighters.ToArray();

    /// <summary>Adds a brick to a model, including its renderer, collider and connectors.</summary>
    public ModelBrick AddBrick(ModelPlan plan, BrickPlan brickPlan, BuildBlueprint blueprint)
    {
        var shape = brickPlan.Shape;
        var sceneObject = scene.Add(shape.Name, plan.GetPosition(brickPlan), parent: blueprint.Transform);
        var box = AddTouchBox(sceneObject, shape);
        var renderer = box.Object.AddChild("Look").Add<ModelRenderer>();
        renderer.Model = shape.Model;
        renderer.Colour = brickPlan.Colour;
        sceneObject.Add<PhysicsBody>().IsDynamic = false;

        var modelBrick = sceneObject.Add<ModelBrick>();
        modelBrick.blueprint = blueprint;
        modelBrick.modelCelebration = blueprint.Require<ModelCelebration>();
        modelBrick.box = box;
        modelBrick.visual = renderer.Object;
        modelBrick.kiroBrick = AddBrickComponent(sceneObject, brickPlan, renderer);
        modelBrick.kiroBrick.AddSeats(shape, brickPlan.Seats.Where(pegX => plan.IsFreeAbove(brickPlan, pegX)));
        modelBrick.kiroBrick.highlightChoice = highlighters.GetIndex(shape);
        if (brickPlan.Number > 0) AddVoice(sceneObject, brickPlan.Number);
        return modelBrick;
    }

    /// <summary>Adds a collider around the brick, enlarged if necessary to be easy to touch.</summary>
    static BoxCollider AddTouchBox(SceneObject brick, BrickShape shape)
    {
        var bounds = shape.Model[DetailLevel.Far].Bounds;
        var box = brick.AddChild("Size").Add<BoxCollider>();
        box.Size = Vector3.Max(bounds.Max - bounds.Min, new(LooseBrickRow.MinTouchSize));
        box.Centre = bounds.Centre with { Y = bounds.Min.Y + box.Size.Y / 2 };
        box.Friction = 0;
        return box;
    }

    /// <summary>Adds the component that determines where a brick fits in the model.</summary>
    FreeBuildKiroBrick AddBrickComponent(SceneObject sceneObject, BrickPlan brickPlan, ModelRenderer renderer)
    {
        FreeBuildKiroBrick brick = brickPlan.Fit switch
        {
            Fit.AnyOrder => sceneObject.Add<MultiSolutionFreeBuildKiroBrick>(),
            Fit.Socket => sceneObject.Add<FreeBuildAlternateSnapPegBrick>(),
            Fit.Plug => sceneObject.Add<FreeBuildAlternateSnapHoleBrick>(),
            _ => sceneObject.Add<KiroPlasticBrick>(),
        };
        brickPlan.Shape.AddConnectors(brick);
        if (brick is FreeBuildAlternateSnapPegBrick socket) socket.alternatePegs = socket.pegs;
        if (brick is KiroPlasticBrick) renderer.Add<KiroPlasticMaterial>();
        else brick.blockTexture = blockTextures.GetFor(brickPlan);
        return brick;
    }

    static void AddVoice(SceneObject sceneObject, int number)
    {
        var numberBrick = sceneObject.Add<FreeBuildBlockWithNumber>();
        numberBrick.number = number;
        numberBrick.numberReaderAudioSource = sceneObject.Add<SoundSource>();
    }
}
