namespace Mobbi.PlayHouse;

/// <summary>Short ways to put the house's own furniture together.</summary>
static class Furnishing
{
    public static readonly Colour Wood = new(0xE9B868), Steel = new(0xC9D0DC), Water = new(0x8FD8F4);

    public static Animator Moving(this SceneObject thing, AnimatorController moves) =>
        thing.With<Animator>(animator => animator.Controller = moves);

    /// <summary>
    /// Gives a toy several boxes in place of the one around all of it, so that a finger reaches whoever sits on it or behind it.
    /// </summary>
    public static SceneObject BoxedInParts(this SceneObject toy, params ReadOnlySpan<(Vector3 Size, Vector3 Centre)> parts)
    {
        toy.Untouchable();
        foreach (var (size, centre) in parts) toy.Boxed(size, centre);
        return toy;
    }

    /// <summary>A tap makes it rattle, whatever else it does.</summary>
    public static SceneObject Rattles(this SceneObject furniture, string sound)
    {
        furniture.Moving(HouseMoves.Furniture);
        return furniture.Answers(HouseSounds.Book[sound], "Rattle").Object;
    }

    /// <summary>A crown of water that comes and goes each time it is switched on.</summary>
    public static Splash Splashing(this SceneObject thing, Vector3 at, float size)
    {
        var splash = WaterLife.SplashCrown(thing.Transform);
        splash.Transform.SetLocal(at, Quaternion.Identity, new(size));
        return splash.The<Splash>();
    }

    public static void Show(this Splash splash) => splash.Object.IsActive = true;

    /// <summary>A water tap whose jet falls so far. Its animator has the bool "IsFlowing".</summary>
    public static (SceneObject Tap, Animator Jet) AddTap(this SceneObject basin, string name, Vector3 at, Colour knob, float fall,
        float yaw = 0)
    {
        var tap = basin.Child(name, at, new(0, yaw, 0)).Showing(HouseModels.Tap, knob).Boxed(new(.5f, .7f, .6f), new(0, .32f, -.15f));
        var spout = tap.Child("Spout", new(0, .28f, -.34f));
        spout.Transform.LocalScale = new(1, fall, 1);
        return (tap, spout.Child("Jet").Showing(HouseModels.Jet).Moving(HouseMoves.Jet));
    }

    public static T AddSuds<T>(this SceneObject basin, Vector3 at, int columns, float wide, float size) where T : SudsMaster, new()
    {
        var suds = basin.Child("Suds", at);
        var bubble = new SceneObject("Bubble", suds.Transform, isActive: false);
        bubble.With<SpriteRenderer>().Size = new(size);
        var master = suds.With<T>();
        master.sudsEmitters = [.. Enumerable.Range(0, columns).Select(i =>
            suds.Child("Column", new((i / (columns - 1f) - .5f) * wide, 0, i % 2 * .12f)).With<SudsEmitter>(emitter =>
            {
                emitter.sudParticlePrefab = bubble;
                emitter.maxHeight = .75f * size;
            }))];
        return master;
    }

    public static Steam AddSteam(this SceneObject thing, Vector3 at, float size)
    {
        var steam = thing.Child("Steam", at, scale: size);
        WaterLife.Steam(HouseModels.SteamMouth).Furnish(steam);
        steam.The<Steam>().worldSpace = false;
        return steam.The<Steam>();
    }

    /// <summary>A drawer for the front of a cupboard that faces the viewer.</summary>
    public static Transform AddDrawer(this SceneObject cupboard, Vector3 at, Colour colour) => cupboard.Child("Rails", at, new(0, 180, 0))
        .Child("Drawer", new(0, 0, SlidingDrawer.MinZ)).Showing(HouseModels.Drawer, colour)
        .Boxed(new(1, .55f, .3f), new(0, .22f, 0)).Transform;
}
