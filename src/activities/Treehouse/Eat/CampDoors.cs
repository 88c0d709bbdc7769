namespace Mobbi.Treehouse;

/// <summary>Creates the doors of the tree huts, and calculates positions behind them.</summary>
static class CampDoors
{
    const float ToyScale = TreehouseSubScene.Scale;

    /// <summary>Adds a door to an opening, hinged on the left.</summary>
    public static PassageDoor Add(EatScene scene, string name, DoorOpening opening, Colour colour)
    {
        var hinge = scene.AddToyRoot(name, new Vector3(opening.Left, opening.Bottom, OakTree.HutFrontZ - .12f) * ToyScale);
        hinge.AddRenderer(CampsiteModels.CreateDoor(opening, colour));
        hinge.AddTouchArea(new Vector3(opening.Width, opening.Height, .3f), new(opening.Width / 2, opening.Height / 2, -.1f));
        return hinge.Add<PassageDoor>(door =>
        {
            door.swingingTransform = hinge.Transform;
            door.openRotation = new(0, 128, 0);
            door.openSound = SFX.default_mobbi_door_open;
            door.closeSound = SFX.default_mobbi_door_close;
        });
    }

    /// <summary>Returns a position behind a doorway.</summary>
    /// <param name="offset">Offset from the centre of the threshold, in toy units.</param>
    public static Vector3 GetPlaceBehind(DoorOpening opening, Vector3 offset) =>
        new Vector3(opening.Left + opening.Width / 2 + offset.X, opening.Bottom + offset.Y, OakTree.HutFrontZ + offset.Z) * ToyScale;
}
