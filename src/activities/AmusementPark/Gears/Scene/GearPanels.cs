namespace Mobbi.AmusementPark;

/// <summary>Adds the parts that the gear puzzle's board and tray have in common.</summary>
static class GearPanels
{
    public static void AddPanelSounds(SceneObject panel, Vector2 size) =>
        panel.WithBoxCollider(new(size, .4f), new(0, 0, .25f), isTrigger: true).Add<PlayingField>();

    public static SceneObject AddRim(SceneObject parent, Colour colour, float radius)
    {
        var ring = GearToys.CreateRing(radius, thickness: .045f);
        var rim = parent.AddPart("Selected", ring).WithModel(ring, colour);
        rim.IsActive = false;
        return rim;
    }
}
