using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Base class for tests of a sky with a sun and a rain cloud above three sub-scenes. The sun is visible in the first and the third
/// sub-scene. The cloud is visible in the second and the third, at different positions.
/// </summary>
public abstract class SkyFixture
{
    // Horizontal positions of the sun and the cloud in the sky, and that of the cloud in the third sub-scene.
    protected const float SunX = -5;
    protected const float CloudX = 5;
    protected const float CloudXInThirdScene = 9;

    // Time until the sky of a new sub-scene is fully visible, in seconds.
    const float AppearanceSeconds = 2;

    protected static readonly Texture[] pictures =
        [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    private protected readonly TestActivity activity = new(3, AddSky);
    protected readonly PlaySession play;
    protected readonly GlobalSky sky;
    protected readonly SceneObject sun;
    protected readonly SceneObject cloud;

    protected SkyFixture()
    {
        play = activity.Open().Wait(AppearanceSeconds);
        sky = Scenes.FindFirst<GlobalSky>()!;
        sun = sky.skyElements[0];
        cloud = sky.skyElements[1];
    }

    /// <summary>Swipes to the next sub-scene, and waits until its sky is visible.</summary>
    protected void OpenNextScene()
    {
        activity.System.TransitionRight();
        play.WaitUntil(() => activity.IsIdle).Wait(AppearanceSeconds);
    }

    static void AddSky(TransitionSystem system)
    {
        var sceneObject = new SceneObject(name: "Sky") { Transform = { Position = new(0, 8, 30) } };
        var sun = AddSun(sceneObject);
        var cloud = AddCloud(sceneObject);
        var sky = sceneObject.Add<GlobalSky>(sky =>
        {
            sky.cameraRef = system.cameraWraperTransform;
            sky.coverSky = sceneObject.AddChild("Cover").Add<SpriteRenderer>();
            sky.backgroundSky = sceneObject.AddChild("Back").Add<SpriteRenderer>();
            sky.skyElements = [sun, cloud];
            sky.skySceneBackgrounds = pictures;
            sky.defaultPositions = [new(SunX, 0, 0), new(CloudX, 0, 0)];
            sky.skyElementsToggle_Scene0 = [true, false];
            sky.skyElementsToggle_Scene1 = [false, true];
            sky.skyElementsToggle_Scene2 = [true, true];
            sky.skyElementsOffset = [new(), new(), new() { reposition = true, newPosition = [default, new(CloudXInThirdScene, 1, 0)] }];
        });
        system.SceneChangeCompleted += sky.SkySetUp;
    }

    static SceneObject AddSun(SceneObject parent)
    {
        var sun = parent.AddChild("Sun_Group 1");
        sun.Add<BoxCollider>();
        var renderer = sun.Add<ModelRenderer>();
        sun.Add<Interactive_Sun>(component => component.sunSprites = [renderer]);
        return sun;
    }

    static SceneObject AddCloud(SceneObject parent)
    {
        var cloud = parent.AddChild("Rain cloud");
        cloud.Add<BoxCollider>();
        TestRain.AddTo(cloud);
        return cloud;
    }
}
