using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a sky with a sun and a rain cloud, whose positions depend on the sub-scene.</summary>
public abstract class SkyFixture
{
    protected static readonly Texture[] pictures =
        [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    // Horizontal positions of the sun and the cloud in the sky, and that of the cloud in the third sub-scene.
    protected const float SunX = -5;
    protected const float CloudX = 5;
    protected const float CloudXInThirdScene = 9;

    protected GlobalSky sky = null!;
    protected SceneObject sunObject = null!;
    protected SceneObject cloudObject = null!;

    /// <summary>
    /// Adds a sky for three sub-scenes. The sun is visible in the first and the third sub-scene. The cloud is visible in the second and the
    /// third, at different positions.
    /// </summary>
    protected void AddSky(TransitionSystem system)
    {
        var sceneObject = new SceneObject(name: "Sky") { Transform = { Position = new(0, 8, 30) } };
        sunObject = AddSun(sceneObject);
        cloudObject = AddRainCloud(sceneObject);
        sky = sceneObject.Add<GlobalSky>(sky =>
        {
            sky.cameraRef = system.cameraWraperTransform;
            sky.coverSky = sceneObject.AddChild("Cover").Add<SpriteRenderer>();
            sky.backgroundSky = sceneObject.AddChild("Back").Add<SpriteRenderer>();
            sky.skyElements = [sunObject, cloudObject];
            sky.skySceneBackgrounds = pictures;
            sky.defaultPositions = [new(SunX, 0, 0), new(CloudX, 0, 0)];
            sky.skyElementsToggle_Scene0 = [true, false];
            sky.skyElementsToggle_Scene1 = [false, true];
            sky.skyElementsToggle_Scene2 = [true, true];
            sky.skyElementsOffset = [new(), new(), new() { reposition = true, newPosition = [default, new(CloudXInThirdScene, 1, 0)] }];
        });
        system.SceneChangeCompleted += sky.SkySetUp;
    }

    protected static SceneObject AddSun(SceneObject parent)
    {
        var added = parent.AddChild("Sun_Group 1");
        added.Add<BoxCollider>();
        var renderer = added.Add<ModelRenderer>();
        added.Add<Interactive_Sun>(sun => sun.sunSprites = [renderer]);
        return added;
    }

    protected static SceneObject AddRainCloud(SceneObject parent)
    {
        var drop = new SceneObject(name: "Drop", isActive: false);
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var added = parent.AddChild("Rain cloud");
        added.Add<BoxCollider>();
        var renderer = added.Add<ModelRenderer>();
        added.Add<RainCloud>(cloud =>
        {
            cloud.cloudSprite = renderer;
            cloud.rainDrop = drop;
        });
        return added;
    }

    /// <summary>Swipes to the next sub-scene, and waits until its sky is visible.</summary>
    private protected static void OpenNextScene(TestActivity activity, PlaySession play)
    {
        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle).Wait(2);
    }
}
