namespace Mobbi.NumberTrain;

/// <summary>Adds the number bricks and cargo bricks that lie in a row in front of the train.</summary>
static class RowBrickSetup
{
    /// <summary>Adds an inactive number brick for the row in front of the train.</summary>
    public static NumberBrick AddNumberBrick(this Scene scene, NumbersStation station)
    {
        var sceneObject = AddRowBrick<NumberBrick>(scene, "Number", BrickShapes.NumberHeight);
        var brick = sceneObject.Require<NumberBrick>();
        brick.station = station;
        brick.renderer = sceneObject.AddRenderer(BrickShapes.NumberBricks[1]);
        brick.numberModels = BrickShapes.NumberBricks;
        brick.numberColors = BrickShapes.NumberColours;
        brick.virtualKiroBrick = AddSpaceReservation(sceneObject, brick.SnapPegForHuman);
        sceneObject.IsActive = false;
        return brick;
    }

    // Adds an invisible brick to a number brick. It reserves space on the train, so that no figure stands inside the number brick.
    static KiroBrick AddSpaceReservation(SceneObject numberBrick, BaseSnapPeg seat) => numberBrick.AddChild("Room").Add<KiroBrick>(brick =>
    {
        brick.isBase = true;
        brick.snapPegsForHuman = [seat];
        brick.polygonCollider2d = brick.Object.AddBrickSilhouette(pegCount: 1, BrickShapes.NumberHeight);
    });

    /// <summary>Adds the inactive prefab of a cargo brick.</summary>
    public static SceneObject AddCargo(this Scene scene, Model shape)
    {
        var sceneObject = AddRowBrick<LoadUpBrick>(scene, "Cargo", BrickShapes.CargoHeight);
        sceneObject.Require<LoadUpBrick>().modelRenderer = sceneObject.AddRenderer(shape);
        sceneObject.IsActive = false;
        return sceneObject;
    }

    static SceneObject AddRowBrick<T>(Scene scene, string name, float height) where T : RowBrick, new()
    {
        var sceneObject = scene.Add(name);
        // The brick keeps its size when a figure holds it.
        sceneObject.Transform.Sizing = Sizing.Grid;
        sceneObject.AddTouchArea(new(.86f, height + .1f, .86f), new(0, height / 2, 0));
        sceneObject.Add<T>(brick =>
        {
            brick.SnapPegForHuman = sceneObject.AddChild("Top", new(0, height, 0), new(0, 180, 0)).Add<BaseSnapPeg>();
            brick.aSource = sceneObject.Add<SoundSource>();
            brick.clickClip = Sound.GetClip("brick_click");
            brick.unclickClip = Sound.GetClip("brick_unclick");
            brick.landClip = Sound.GetClip("toy_land");
            brick.promptClip = Sound.GetClip("brick_prompt");
        });
        return sceneObject;
    }
}
