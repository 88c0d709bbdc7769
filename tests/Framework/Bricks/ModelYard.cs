using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>A play set with one model on the base of a <see cref="BrickYard"/>: two red bricks, and a yellow one on each.</summary>
sealed class ModelYard : IFreeBuildController
{
    public const float FrontZ = -2;

    public List<string> events = [];

    public ModelYard(params (string Name, float X, float Y, Colour Colour)[] bricks)
    {
        if (bricks.Length == 0)
            bricks =
            [
                ("Red 1", -.5f, 0, Palette.Poppy), ("Red 2", .5f, 0, Palette.Poppy),
                ("Yellow 1", -.5f, 1, Palette.Honey), ("Yellow 2", .5f, 1, Palette.Honey),
            ];
        BrickYard = new(building =>
        {
            building.Transform.Position = new(0, -2, 0);
            // Loose bricks lie where people stand.
            building.humanBricks = [new SceneObject("Ann").Add<HumanBrick>(person => person.Transform.Position = new(6, -3, FrontZ))];
        });
        Highlighter = new("Highlighter", null, isActive: false);
        Model = Active = AddModel<BuildBlueprint>("Model", bricks);
        Model.Initialize(this);
        Run(1);
    }

    public BrickYard BrickYard { get; }

    public PlaySession Play => BrickYard.Play;

    public BuildBlueprint Model { get; }

    /// <summary>Which model hears that all is built.</summary>
    public BuildBlueprint Active { get; set; }

    public SceneObject Highlighter { get; }

    public bool IsPanelEverywhere { get; set; }

    public KeyframeCurve HighlightAnimation => BrickCurves.Grow;

    public string TakeEvents() => events.JoinAndClear();

    public KiroPlasticBrick this[string name] => Play.Find<KiroPlasticBrick>(name);

    public static T AddModel<T>(string name, params (string Name, float X, float Y, Colour Colour)[] bricks) where T : BuildBlueprint, new()
    {
        var sceneObject = new SceneObject(name, null, isActive: false);
        var spot = new SceneObject("Spawn position");
        sceneObject.Transform.Position = spot.Transform.Position = new(0, -2, 0);
        var model = sceneObject.Add<T>();
        model.spawnPositions = [spot.Transform];
        model.buildComponenets = [.. bricks.Select(look => BrickYard.AddBrick<KiroPlasticBrick>(
            look.Name, look.X, look.Y - 2, parent: sceneObject.Transform,
            configure: brick => brick.Object.Add<KiroPlasticMaterial>(material => material.Color = look.Colour)))];
        sceneObject.IsActive = true;
        return model;
    }

    public ModelYard Run(float seconds)
    {
        Play.Wait(seconds);
        return this;
    }

    /// <summary>Lets the model fly apart and all of it come to rest.</summary>
    public ModelYard Explode()
    {
        Model.ExplodeBlocks();
        Run(5);
        events.Clear();
        return this;
    }

    /// <summary>Drags a brick so that its lower middle comes to a place, and lets go there.</summary>
    public void Put(string name, float x, float y)
    {
        int pointerId = BrickYard.Carry(this[name], x, y);
        Run(.4f);
        Play.Release(pointerId);
    }

    /// <summary>Drops a brick beside the base: from there it comes back before it, out of the air.</summary>
    public void TakeOff(string name)
    {
        Put(name, 4, -3);
        Run(2);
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
        Active.Complete();
    }
}
