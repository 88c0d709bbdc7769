using Mobbi;
using Toybox.Toys;
using Toybox.Toys.People;
using Toybox.Toys.Scenery;

namespace Toybox.Game;

/// <summary>
/// Hilly landscape below the plane on the loading screen (<see cref="LoadingScene"/>). The hills are far away, so that players do not
/// mistake the loading screen for a playable scene.
/// </summary>
sealed class LoadingLandscape(Scene scene, Vector3 origin)
{
    /// <summary>Adds hills, trees, clouds and a balloon to the loading screen.</summary>
    public void Add()
    {
        scene.Add<LightingZone>(origin);
        var landscape = scene.Add("Set", origin).Transform;
        scene.AddGroundTiles(halfWidth: 7, firstRow: -2, lastRow: 3, (_, _, variation) => GroundColours.MixGrass(variation),
            parent: landscape);
        var (nearHills, middleHills, _) = scene.AddHills(parent: landscape);
        AddTrees(Toy.Fir(), nearHills, z: 14.9f, -15, -13.7f, 8.3f);
        AddTrees(Toy.Poplar(), middleHills, z: 21.9f, -4, 14.5f, 16);
        scene.Add(Toy.Sun(), origin + new Vector3(17, 20, 40), scale: 1.3f);
        AddCloud(kind: 0, new(-14, 20.5f, 40), scale: 2.2f);
        AddCloud(kind: 1, new(7.5f, 21.5f, 42), scale: 1.6f);
        AddCloud(kind: 2, new(11, 6, 3), scale: 1.1f);
        AddCloud(kind: 0, new(-10, 5.2f, -3), scale: 1);
        AddBalloon();
    }

    // Adds trees that stand on the crest of the hills.
    void AddTrees(Toy tree, Ridge hills, float z, params float[] xs)
    {
        foreach (float x in xs) scene.Add(tree, origin + new Vector3(x, hills.GetHeight(x) - .3f, z), scale: .6f);
    }

    void AddCloud(int kind, Vector3 position, float scale) =>
        AddFloatingMotion(scene.Add(Toy.Cloud(kind), origin + position, scale: scale), amplitude: .5f);

    void AddBalloon()
    {
        var balloon = scene.Add(Toy.HotAirBalloon(), origin + new Vector3(-11, 9.8f, 12), yaw: 20, scale: .9f);
        AddFloatingMotion(balloon, amplitude: .6f);
        scene.Add(Toy.Person(Characters.Noor), parent: balloon.Find("Basket")!.Transform).Get<Animator>()!.SetTrigger("Wave");
    }

    static void AddFloatingMotion(SceneObject sceneObject, float amplitude) =>
        sceneObject.Add<FloatingMotion>(motion =>
        {
            motion.Amplitude = amplitude;
            motion.Phase = sceneObject.Transform.Position.X;
        });
}
