namespace Mobbi.PlayHouse;

/// <summary>Extension methods that add colliders, water taps, drawers and other parts to the furniture of the house.</summary>
static class FurnitureExtensions
{
    public static readonly Colour Wood = new(0xE9B868);
    public static readonly Colour Steel = new(0xC9D0DC);
    public static readonly Colour Water = new(0x8FD8F4);

    public static Animator AddAnimator(this SceneObject sceneObject, AnimatorController controller) =>
        sceneObject.Add<Animator>(animator => animator.Controller = controller);

    /// <summary>
    /// Replaces the collider of a piece of furniture with several smaller boxes, so that the player can touch characters on or behind the
    /// furniture.
    /// </summary>
    public static SceneObject WithBoxes(this SceneObject toy, params ReadOnlySpan<(Vector3 Size, Vector3 Centre)> parts)
    {
        toy.DisableColliders();
        foreach (var (size, centre) in parts) toy.WithBoxCollider(size, centre);
        return toy;
    }

    /// <summary>Makes a piece of furniture rattle with a sound when tapped, in addition to its other reactions.</summary>
    public static SceneObject WithRattle(this SceneObject furniture, string sound)
    {
        furniture.AddAnimator(HouseAnimators.Furniture);
        return furniture.AddTapResponse(HouseSounds.Book[sound], movement: "Rattle").Object;
    }

    /// <summary>Adds a splash of water to an object. The splash is shown whenever its own object is activated.</summary>
    public static Splash AddSplash(this SceneObject sceneObject, Vector3 position, float size)
    {
        var splash = SplashPrefabs.CreateSplashCrown(sceneObject.Transform);
        splash.Transform.SetLocalTransform(position, Quaternion.Identity, new(size));
        return splash.Require<Splash>();
    }

    public static void ShowSplash(this Splash splash) => splash.Object.IsActive = true;

    /// <summary>
    /// Adds a water tap with a jet of water to a sink or bathtub. The "IsFlowing" parameter of the jet's animator turns the water on.
    /// </summary>
    /// <param name="jetLength">Length of the jet, in units.</param>
    public static (SceneObject Tap, Animator Jet) AddTap(this SceneObject basin, string name, Vector3 position, Colour knobColour,
        float jetLength, float yaw = 0)
    {
        var tap = basin.AddChild(name, position, new(0, yaw, 0)).WithModel(HouseModels.Tap, knobColour)
            .WithBoxCollider(new(.5f, .7f, .6f), new(0, .32f, -.15f));
        var spout = tap.AddChild("Spout", new(0, .28f, -.34f));
        spout.Transform.LocalScale = new(1, jetLength, 1);
        var jet = spout.AddChild("Jet").WithModel(HouseModels.Jet).AddAnimator(HouseAnimators.Jet);
        return (tap, jet);
    }

    /// <summary>Adds soap foam to a sink or bathtub, which consists of a row of rising columns.</summary>
    public static T AddSuds<T>(this SceneObject basin, Vector3 position, int columnCount, float width,
        float bubbleSize) where T : SudsMaster, new()
    {
        var suds = basin.AddChild("Suds", position);
        var bubble = new SceneObject(name: "Bubble", suds.Transform, isActive: false);
        bubble.Add<SpriteRenderer>().Size = new(bubbleSize);
        var master = suds.Add<T>();
        master.sudsEmitters = [.. Enumerable.Range(0, columnCount).Select(AddColumn)];
        return master;

        SudsEmitter AddColumn(int index)
        {
            float lastIndex = MathF.Max(columnCount - 1, 1);
            float x = (index / lastIndex - .5f) * width;
            float z = index % 2 * .12f;
            return suds.AddChild("Column", new(x, 0, z)).Add<SudsEmitter>(emitter =>
            {
                emitter.sudParticlePrefab = bubble;
                emitter.maxHeight = .75f * bubbleSize;
            });
        }
    }

    public static Steam AddSteam(this SceneObject sceneObject, Vector3 position, float size)
    {
        var steam = sceneObject.AddChild("Steam", position, scale: size);
        SteamAndSuds.CreateSteam(HouseModels.SteamMouth).Build(steam);
        steam.Require<Steam>().worldSpace = false;
        return steam.Require<Steam>();
    }

    /// <summary>Adds a drawer to the front of a cupboard that faces the camera.</summary>
    public static Transform AddDrawer(this SceneObject cupboard, Vector3 position, Colour colour) => cupboard
        .AddChild("Rails", position, new(0, 180, 0))
        .AddChild("Drawer", new(0, 0, SlidingDrawer.MinZ)).WithModel(HouseModels.Drawer, colour)
        .WithBoxCollider(new(1, .55f, .3f), new(0, .22f, 0)).Transform;
}
