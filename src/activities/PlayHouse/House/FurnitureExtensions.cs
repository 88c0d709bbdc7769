namespace Mobbi.PlayHouse;

/// <summary>Extension methods that add colliders, drawers and animators to the furniture of the house.</summary>
static class FurnitureExtensions
{
    public static readonly Colour Wood = new(0xE9B868);
    public static readonly Colour Steel = new(0xC9D0DC);
    public static readonly Colour Water = new(0x8FD8F4);

    public static Animator AddAnimator(this SceneObject sceneObject, AnimatorController controller) =>
        sceneObject.Add<Animator>(animator => animator.Controller = controller);

    /// <summary>
    /// Replaces the collider of a piece of furniture with several smaller box colliders, so that the player can touch characters on or
    /// behind it.
    /// </summary>
    public static SceneObject WithBoxes(this SceneObject toy, params ReadOnlySpan<(Vector3 Size, Vector3 Centre)> parts)
    {
        toy.DisableColliders();
        foreach (var (size, centre) in parts) toy.WithBoxCollider(size, centre);
        return toy;
    }

    /// <summary>Makes a piece of furniture rattle and play a sound when tapped, in addition to its other reactions.</summary>
    public static SceneObject WithRattle(this SceneObject furniture, string sound)
    {
        furniture.AddAnimator(FurnitureAnimators.Furniture);
        return furniture.AddTapResponse(HouseSounds.Book[sound], movement: "Rattle").Object;
    }

    /// <summary>Adds a drawer to the front of a cupboard. The cupboard must face the camera.</summary>
    public static Transform AddDrawer(this SceneObject cupboard, Vector3 position, Colour colour) => cupboard
        .AddChild("Rails", position, new(0, 180, 0))
        .AddChild("Drawer", new(0, 0, SlidingDrawer.MinZ)).WithModel(HouseModels.Drawer, colour)
        .WithBoxCollider(new(1, .55f, .3f), new(0, .22f, 0)).Transform;
}
