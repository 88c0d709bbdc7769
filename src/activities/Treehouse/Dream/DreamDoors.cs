namespace Mobbi.Treehouse;

/// <summary>Creates the tappable doors of the boxes in the dream trees.</summary>
static class DreamDoors
{
    /// <summary>Adds the door of a box. It is hinged on the side away from the trunk, so that nobody walks through the open door.</summary>
    /// <param name="side">Side of the tree where the box stands: 1 for right, -1 for left.</param>
    public static Flap AddPortalDoor(SceneObject box, string name, Colour colour, float side)
    {
        Vector3 hinge = new(side * DreamModels.PortalWidth / 2, 0, -.12f);
        Vector3 touchSize = new(DreamModels.PortalWidth + .4f, DreamModels.PortalHeight + .3f, .3f);
        return AddDoor(box, name, DreamModels.CreatePortalDoor(colour, side), hinge, touchSize);
    }

    public static Flap AddDoor(SceneObject parent, string name, Model model, Vector3 hinge, Vector3 touchSize)
    {
        // Direction from the hinge to the knob.
        float direction = -MathF.Sign(hinge.X);
        var door = parent.AddPart(name, model, hinge);
        door.AddTouchArea(touchSize, new(direction * (touchSize.X / 2 - .2f), touchSize.Y / 2, -.1f));
        door.Add<MobbiTouchInput>();
        return door.Add<Flap>(flap =>
        {
            flap.hinged = door.Transform;
            flap.open = new(new(0, direction * 112, 0), .35f, Ease.OutBack);
        });
    }
}
