namespace Mobbi.PlayHouse;

/// <summary>Extension methods that add water taps, splashes, soap foam and steam to the furniture in the house.</summary>
static class WaterExtensions
{
    /// <summary>Adds a water splash effect to an object. The effect plays each time the splash is activated.</summary>
    public static Splash AddSplash(this SceneObject sceneObject, Vector3 position, float size)
    {
        var splash = SplashPrefabs.CreateSplashCrown(sceneObject.Transform);
        splash.Transform.SetLocalTransform(position, Quaternion.Identity, new(size));
        return splash.Require<Splash>();
    }

    public static void ShowSplash(this Splash splash) => splash.Object.IsActive = true;

    /// <summary>Adds a water tap with a jet to a sink or bathtub. Set "IsFlowing" on the jet's animator to turn the water on.</summary>
    /// <param name="jetLength">Length of the water jet, in units.</param>
    public static (SceneObject Tap, Animator Jet) AddTap(this SceneObject basin, string name, Vector3 position, Colour knobColour,
        float jetLength, float yaw = 0)
    {
        var tap = basin.AddChild(name, position, new(0, yaw, 0)).WithModel(WaterModels.Tap, knobColour)
            .WithBoxCollider(new(.5f, .7f, .6f), new(0, .32f, -.15f));
        var spout = tap.AddChild("Spout", new(0, .28f, -.34f));
        spout.Transform.LocalScale = new(1, jetLength, 1);
        var jet = spout.AddChild("Jet").WithModel(WaterModels.Jet).AddAnimator(FurnitureAnimators.Jet);
        return (tap, jet);
    }

    /// <summary>Adds soap foam to a sink or bathtub, as a row of rising columns.</summary>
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
        SteamAndSuds.CreateSteam(WaterModels.SteamMouth).Build(steam);
        steam.Require<Steam>().worldSpace = false;
        return steam.Require<Steam>();
    }
}
