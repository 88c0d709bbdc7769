namespace Mobbi.PlayHouse;

/// <summary>Short ways to put the house's own furniture together.</summary>
static class FurnitureExtensions
{
    public static readonly Colour Wood = new(0xE9B868);
    public static readonly Colour Steel = new(0xC9D0DC);
    public static readonly Colour Water = new(0x8FD8F4);

    public static Animator AddAnimator(this SceneObject sceneObject, AnimatorController moves) =>
        sceneObject.Add<Animator>(animator => animator.Controller = moves);

    /// <summary>
    /// Gives a toy several boxes in place of the one around all of it, so that a finger reaches whoever sits on it or behind it.
    /// </summary>
    public static SceneObject WithBoxes(this SceneObject toy, params ReadOnlySpan<(Vector3 Size, Vector3 Centre)> parts)
    {
        toy.Untouchable();
        foreach (var (size, centre) in parts) toy.WithBox(size, centre);
        return toy;
    }

    /// <summary>A tap makes it rattle, whatever else it does.</summary>
    public static SceneObject WithRattle(this SceneObject furniture, string sound)
    {
        furniture.AddAnimator(HouseMoves.Furniture);
        return furniture.WithTapResponse(HouseSounds.Book[sound], "Rattle").Object;
    }

    /// <summary>A crown of water that comes and goes each time it is switched on.</summary>
    public static Splash AddSplash(this SceneObject sceneObject, Vector3 position, float size)
    {
        var splash = WaterEffects.SplashCrown(sceneObject.Transform);
        splash.Transform.SetLocal(position, Quaternion.Identity, new(size));
        return splash.Require<Splash>();
    }

    public static void Show(this Splash splash) => splash.Object.IsActive = true;

    /// <summary>A water tap whose jet falls so far. Its animator has the bool "IsFlowing".</summary>
    public static (SceneObject Tap, Animator Jet) AddTap(this SceneObject basin, string name, Vector3 position, Colour knob, float fall,
        float yaw = 0)
    {
        var tap = basin.AddChild(name, position, new(0, yaw, 0)).WithModel(HouseModels.Tap, knob)
            .WithBox(new(.5f, .7f, .6f), new(0, .32f, -.15f));
        var spout = tap.AddChild("Spout", new(0, .28f, -.34f));
        spout.Transform.LocalScale = new(1, fall, 1);
        return (tap, spout.AddChild("Jet").WithModel(HouseModels.Jet).AddAnimator(HouseMoves.Jet));
    }

    public static T AddSuds<T>(this SceneObject basin, Vector3 position, int columns, float width, float size) where T : SudsMaster, new()
    {
        var suds = basin.AddChild("Suds", position);
        var bubble = new SceneObject("Bubble", suds.Transform, isActive: false);
        bubble.Add<SpriteRenderer>().Size = new(size);
        var master = suds.Add<T>();
        master.sudsEmitters = [.. Enumerable.Range(0, columns).Select(i =>
            suds.AddChild("Column", new((i / (columns - 1f) - .5f) * width, 0, i % 2 * .12f)).Add<SudsEmitter>(emitter =>
            {
                emitter.sudParticlePrefab = bubble;
                emitter.maxHeight = .75f * size;
            }))];
        return master;
    }

    public static Steam AddSteam(this SceneObject sceneObject, Vector3 position, float size)
    {
        var steam = sceneObject.AddChild("Steam", position, scale: size);
        WaterEffects.Steam(HouseModels.SteamMouth).Build(steam);
        steam.Require<Steam>().worldSpace = false;
        return steam.Require<Steam>();
    }

    /// <summary>A drawer for the front of a cupboard that faces the viewer.</summary>
    public static Transform AddDrawer(this SceneObject cupboard, Vector3 position, Colour colour) => cupboard
        .AddChild("Rails", position, new(0, 180, 0))
        .AddChild("Drawer", new(0, 0, SlidingDrawer.MinZ)).WithModel(HouseModels.Drawer, colour)
        .WithBox(new(1, .55f, .3f), new(0, .22f, 0)).Transform;
}
