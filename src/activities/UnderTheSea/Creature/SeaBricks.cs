namespace Mobbi.UnderTheSea;

/// <summary>Creates the bricks for building the sea creature. They sink slowly through the water.</summary>
static class SeaBricks
{
    /// <summary>Colour of the mouth, flower and other pink bricks.</summary>
    public static readonly Colour Pink = new(0xFF78B0);

    /// <summary>Adds a brick of a given shape and colour. Eye bricks can look around and blink.</summary>
    public static KiroBrick Add(SubScene scene, BrickShape shape, Colour colour)
    {
        if (shape != CreatureBricks.Eye) return Add<UnderwaterBuildingBrick>(scene, shape, colour);
        var eye = Add<UnderwaterBuildingBrickEye>(scene, shape, colour);
        var parts = BrickEye.AddTo(eye.Object);
        eye.whitePartSpriteRenderer = parts.White;
        eye.brickEyeBallPivot = parts.Pupil;
        eye.eyeSpriteRenderer = parts.Lid;
        eye.eyeOpenSprite = BrickEye.OpenLid;
        eye.eyeClosedSprite = BrickEye.ShutLid;
        return eye;
    }

    /// <summary>Adds a brick of a given shape and colour, with a particular brick component.</summary>
    public static T Add<T>(SubScene scene, BrickShape shape, Colour colour) where T : UnderwaterBuildingBrick, new()
    {
        var brick = scene.Add(new BuildingBrick<T>(shape, colour));
        var body = brick.Require<PhysicsBody>();
        body.Drag = 2.6f;
        body.AngularDrag = 2;
        return brick.Require<T>();
    }
}
