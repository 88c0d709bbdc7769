using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test scene with a brick building and a model that explodes and can be rebuilt. The model consists of two red bricks with a yellow brick
/// on each.
/// </summary>
sealed class BlueprintTestScene : IFreeBuildController
{
    public const float FrontZ = -2;

    const float BaseTopY = -2;

    public List<string> events = [];

    public BlueprintTestScene()
    {
        BrickYard = new(building =>
        {
            building.Transform.Position = new(0, BaseTopY, 0);
            // Loose bricks lie at the same depth as the people.
            building.humanBricks = [new SceneObject(name: "Ann").Add<HumanBrick>(person => person.Transform.Position = new(6, -3, FrontZ))];
        });
        Highlighter = new(name: "Highlighter", parent: null, isActive: false);
        Model = AddModel<BuildBlueprint>("Model",
            ("Red 1", -.5f, 0, Palette.Poppy), ("Red 2", .5f, 0, Palette.Poppy),
            ("Yellow 1", -.5f, 1, Palette.Honey), ("Yellow 2", .5f, 1, Palette.Honey));
        ActiveModel = Model;
        Model.Initialize(this);
        Wait(1);
    }

    public BrickTestScene BrickYard { get; }

    public PlaySession Play => BrickYard.Play;

    public BuildBlueprint Model { get; }

    /// <summary>Blueprint that is notified when all bricks are in place.</summary>
    public BuildBlueprint ActiveModel { get; set; }

    public SceneObject Highlighter { get; }

    public bool IsPanelEverywhere { get; set; }

    public KeyframeCurve HighlightAnimation => BrickCurves.Grow;

    public string TakeEvents() => events.JoinAndClear();

    public KiroPlasticBrick this[string name] => Play.Find<KiroPlasticBrick>(name);

    public static T AddModel<T>(string name, params (string Name, float X, float Y, Colour Colour)[] bricks) where T : BuildBlueprint, new()
    {
        var sceneObject = new SceneObject(name, parent: null, isActive: false);
        var spot = new SceneObject(name: "Spawn position");
        Vector3 topOfBase = new(0, BaseTopY, 0);
        sceneObject.Transform.Position = topOfBase;
        spot.Transform.Position = topOfBase;
        var model = sceneObject.Add<T>();
        model.spawnPositions = [spot.Transform];
        model.buildComponenets = [.. bricks.Select(brick => BrickTestScene.AddBrick<KiroPlasticBrick>(
            brick.Name, brick.X, brick.Y + BaseTopY, parent: sceneObject.Transform,
            configure: component => component.Object.Add<KiroPlasticMaterial>(material => material.Color = brick.Colour)))];
        sceneObject.IsActive = true;
        return model;
    }

    public BlueprintTestScene Wait(float seconds)
    {
        Play.Wait(seconds);
        return this;
    }

    /// <summary>Explodes the model into loose bricks, and waits until all of them lie still.</summary>
    public BlueprintTestScene Explode()
    {
        Model.ExplodeBlocks();
        Wait(5);
        events.Clear();
        return this;
    }

    /// <summary>Drags a brick to a position and releases it there. The position is the middle of the brick's lower edge.</summary>
    public void DragAndRelease(string name, float x, float y)
    {
        var finger = BrickYard.DragAndHold(this[name], x, y);
        Wait(.4f);
        finger.Lift();
    }

    /// <summary>Drags a brick off the building and drops it beside the base. From there, it flies to the front.</summary>
    public void RemoveFromBuilding(string name)
    {
        DragAndRelease(name, 4, FloorY);
        Wait(2);
        events.Remove("bang");
    }

    public bool Is3DObjectBehindUI(Transform target) => IsPanelEverywhere;

    public SceneObject HighlightOption(int choice) => Highlighter;

    public void PlayPromptAudio() => events.Add("prompt");

    public void PlayExplodingAudio() => events.Add("bang");

    public void PlayTapAudio() => events.Add("tap");

    public void PlayMultiBlueprintSpawnAudio() => events.Add("next model");

    public void PlayAudio(SoundClip? clip) { }

    public void Celebrate() => events.Add("hurray");

    public void CheckOnComplete()
    {
        events.Add("complete");
        ActiveModel.Complete();
    }
}
