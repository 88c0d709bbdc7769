using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test scene with a brick building and a model that explodes and can be rebuilt. The model consists of two red bricks, each with a yellow
/// brick on top.
/// </summary>
sealed class BlueprintTestScene
{
    public const float FrontZ = -2;

    // Time until the bricks of an exploded model have come to rest, and duration of a brick's fall to the floor, in seconds.
    const float ExplosionSeconds = 5;
    const float FallSeconds = 2;

    const float BesideBase = 4;

    public BlueprintTestScene()
    {
        BrickYard = new(building =>
        {
            building.Transform.Position = new(0, FirstRow, 0);
            // Loose bricks lie at the same depth as the people.
            building.humanBricks = [new SceneObject(name: "Ann").Add<HumanBrick>(person => person.Transform.Position = new(6, -3, FrontZ))];
        });
        Controller = new();
        Model = AddModel<BuildBlueprint>("Model",
            ("Red 1", -.5f, 0, Palette.Poppy), ("Red 2", .5f, 0, Palette.Poppy),
            ("Yellow 1", -.5f, 1, Palette.Honey), ("Yellow 2", .5f, 1, Palette.Honey));
        Controller.Blueprint = Model;
        Model.Initialize(Controller);
        Wait(1);
    }

    public BrickTestScene BrickYard { get; }

    public RecordingBuildController Controller { get; }

    public BuildBlueprint Model { get; }

    public PlaySession Play => BrickYard.Play;

    public SceneObject Highlighter => Controller.Highlighter;

    public KiroPlasticBrick this[string name] => Play.Find<KiroPlasticBrick>(name);

    /// <summary>Creates a test scene without the model.</summary>
    public static BlueprintTestScene WithoutModel()
    {
        var scene = new BlueprintTestScene();
        scene.Model.Object.DestroyNow();
        return scene;
    }

    /// <summary>Adds a model on top of the base.</summary>
    /// <param name="bricks">Bricks with their positions relative to the middle of the lowest row.</param>
    public static T AddModel<T>(string name, params (string Name, float X, float Y, Colour Colour)[] bricks) where T : BuildBlueprint, new()
    {
        var sceneObject = new SceneObject(name, parent: null, isActive: false);
        var spot = new SceneObject(name: "Spawn position");
        Vector3 topOfBase = new(0, FirstRow, 0);
        sceneObject.Transform.Position = topOfBase;
        spot.Transform.Position = topOfBase;
        var model = sceneObject.Add<T>();
        model.spawnPositions = [spot.Transform];
        model.buildComponenets = [.. bricks.Select(brick => BrickTestScene.AddBrick<KiroPlasticBrick>(
            brick.Name, brick.X, brick.Y + FirstRow, parent: sceneObject.Transform,
            configure: component => component.Object.Add<KiroPlasticMaterial>(material => material.Color = brick.Colour)))];
        sceneObject.IsActive = true;
        return model;
    }

    /// <summary>Returns the events of the model since the last call, separated by commas.</summary>
    public string TakeEvents() => Controller.TakeEvents();

    public BlueprintTestScene Wait(float seconds)
    {
        Play.Wait(seconds);
        return this;
    }

    /// <summary>Explodes the model into loose bricks, and waits until they have come to rest.</summary>
    public BlueprintTestScene Explode()
    {
        Model.ExplodeBlocks();
        Wait(ExplosionSeconds);
        TakeEvents();
        return this;
    }

    /// <summary>Drags a brick to a position and releases it there. The position is that of the brick's bottom centre.</summary>
    public void DragAndRelease(string name, float x, float y)
    {
        var finger = BrickYard.DragAndHold(this[name], x, y);
        Wait(.4f);
        finger.Lift();
    }

    /// <summary>Snaps a brick directly onto the building, without simulating a drag.</summary>
    public void Snap(string name, float column, float row)
    {
        var brick = this[name];
        brick.Rigidbody!.IsDynamic = false;
        brick.Transform.Position = new(column, row, 0);
        brick.SnapBrick();
    }

    /// <summary>Drags a brick off the building and drops it beside the base. From there, it flies to the front with a bang.</summary>
    public void RemoveFromBuilding(string name)
    {
        DragAndRelease(name, BesideBase, FloorY);
        Wait(FallSeconds);
    }
}
