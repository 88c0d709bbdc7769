using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Adds the vine above the river, with its leaves and attach points.</summary>
static class VineSetup
{
    /// <summary>Indices of the attach points on the vine's line renderer, from left to right.</summary>
    static readonly int[] vinePoints = [10, 16, 22, 28, 34];

    static readonly Model leafModel = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xB9EE5A).WithGloss(.5f)).AddSphere(new(0, -.19f, 0), new Vector3(.11f, .2f, .03f), detail: 5);
        mesh.AddSphere(new(.14f, -.02f, 0), new Vector3(.15f, .07f, .03f), detail: 4);
    });

    /// <summary>Adds the vine between two trees.</summary>
    public static void AddVine(this SubScene scene, CongaVineSceneController game)
    {
        var vine = scene.Add("Vine", new(0, 4.35f, .4f));
        var renderer = AddVineRenderer(vine);
        game.vineRenderer = renderer;
        // The touch area is behind all dancers on the vine.
        vine.AddTouchArea(new Vector3(11, .6f, .3f), new(0, .1f, 1.8f));
        vine.AddTapInput().OnTouchOrLenientTap += renderer.HandleTouch;
        vine.Add<PlayingField>();
        // Dancers on the vine swing back and forth. This touch area prevents a touch that misses them from changing the sub-scene.
        scene.Add("Air below the vine", new(0, 2.6f, 13)).AddTouchArea(new Vector3(24, 5, .1f)).Add<PlayingField>();
        for (int point = 2; point < renderer.smoothness - 1; point += 3) scene.AddLeaf(renderer, point);
        game.vineController = vine.Add<VineController>();
        foreach (int point in vinePoints) game.vineController.attachPoints.Add(scene.AddVinePoint(renderer, point));
    }

    /// <summary>Adds a leaf to the vine. Its rotation varies with the index of the point.</summary>
    /// <param name="point">Index of the point on the vine's line renderer.</param>
    static void AddLeaf(this SubScene scene, VineRenderer vine, int point)
    {
        float yaw = point * 77 % 50 - 25;
        float roll = point % 2 * 30 - 15;
        var leaf = scene.Add("Leaf", vine.GetRestPoint(point), new(0, yaw, roll));
        leaf.AddRenderer(leafModel);
        vine.riders.Add((leaf.Transform, point));
    }

    static VineRenderer AddVineRenderer(SceneObject vine)
    {
        var path =
            vine.Add<WayPath>(static path => path.points = [new(-6, .85f, 0), new(-2.6f, -.2f, 0), new(2.6f, -.2f, 0), new(6, .85f, 0)]);
        var line = vine.Add<LineRenderer>();
        line.Width = .17f;
        line.IsTube = true;
        line.Colour = new Colour(0x8FDB3C);
        return vine.Add<VineRenderer>(renderer =>
        {
            renderer.lineRenderer = line;
            renderer.path = path;
        });
    }
}
