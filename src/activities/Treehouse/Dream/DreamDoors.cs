namespace Mobbi.Treehouse;

/// <summary>Creates the tappable doors of the boxes in the dream trees.</summary>
static class DreamDoors
{
    public static Flap AddPortalDoor(SceneObject box, string name, Colour colour)
    {
        Vector3 hinge = new(-DreamModels.PortalWidth / 2, 0, -.12f);
        Vector3 touchSize = new(DreamModels.PortalWidth + .4f, DreamModels.PortalHeight + .3f, .3f);
        return AddDoor(box, name, DreamModels.CreatePortalDoor(colour), hinge, touchSize);
    }

    public static Flap AddDoor(SceneObject parent, string name, Model model, Vector3 hinge, Vector3 touchSize)
    {
        var door = parent.AddPart(name, model, hinge);
        door.AddTouchArea(touchSize, new(touchSize.X / 2 - .2f, touchSize.Y / 2, -.1f));
        door.Add<MobbiTouchInput>();
        return door.Add<Flap>(flap =>
        {
            flap.hinged = door.Transform;
            flap.open = new(new(0, 112, 0), .35f, Ease.OutBack);
        });
    }
}
