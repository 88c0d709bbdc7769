using Mobbi.UI;
using Quillmark.UI.Splash;
using Toybox.Toys.Motion;

namespace Toybox.Game;

/// <summary>Splash screen with the publisher's logo, an animated quill.</summary>
sealed class MakerSplashScene : Scene
{
    static readonly Vector3 logoCentre = new(0, .75f, 0);

    protected override void Build()
    {
        var sky = AddSky(AddCamera());
        var animatedSplash = AddLogo();
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var picture = root.Rect.AddChild("Picture").FillParent();
        var name = picture.AddLabel("Name", "Quillmark", fontSize: 96, room: new(900, 130), position: new(0, -210));
        name.IsBold = true;
        name.Colour = Palette.Ocean;

        var splash = Add<QuillmarkSplashScreen>();
        splash.splashGroup = picture.Add<UiGroup>();
        splash.nextSceneNameForVantaro = StartUpScenes.Onboarding;
        splash.updateNotificationSceneName = StartUpScenes.UpdateNotice;
        var animation = Add<QuillmarkSplashAnimation>();
        animation.backgroundImage = sky;
        animation.splash = splash;
        animation.animatedSplash = animatedSplash;
        animation.backgroundColor = LaunchScene.Sky;
    }

    Camera AddCamera()
    {
        var camera = Add<Camera>(new(0, 0, -13), name: "Camera");
        camera.Background = LaunchScene.Sky;
        Add<LightingZone>();
        return camera;
    }

    /// <summary>Adds the plain background of the splash screen.</summary>
    UiImage AddSky(Camera camera)
    {
        var back = Add<UiRoot>(name: "Back");
        back.Camera = camera;
        back.PlaneDistance = 60;
        var sky = back.Rect.AddChild("Sky").FillParent().Add<UiImage>();
        sky.Colour = LaunchScene.Sky;
        return sky;
    }

    /// <summary>Adds the publisher's logo, an animated quill, with a cover for the final fade-out.</summary>
    AnimatedSplash AddLogo()
    {
        var quill = Add("Quill", logoCentre - new Vector3(0, 1.7f, 0));
        quill.Add<ModelRenderer>().Model = Model.Create(DrawQuill);
        quill.Add<AnimateIn>(animation =>
        {
            animation.animateFrom = 0;
            animation.duration = .5f;
        });
        var cover = Add("Cover", new(0, 0, -10)).Add<SpriteRenderer>();
        cover.Texture = IconShapes.Tile;
        cover.Size = new(60, 40);
        cover.SortingOrder = 10;
        cover.Object.IsActive = false;
        var animatedSplash = quill.Add<AnimatedSplash>();
        animatedSplash.animator = quill.Add<Animator>(animator => animator.Controller = ObjectControllers.Default);
        animatedSplash.audioSource = quill.Add<SoundSource>();
        animatedSplash.audioClip = Sound.GetClip("quillmark_harp");
        animatedSplash.fadeOutRenderer = cover;
        animatedSplash.backgroundColor = LaunchScene.Sky;
        return animatedSplash;
    }

    static void DrawQuill(MeshBuilder mesh)
    {
        const float ShaftLength = 2.8f;
        const int ShaftPoints = 9;
        mesh.Paint = Palette.Ocean;
        mesh.AddExtruded(mesh.RoundedOutline(.04f, CreateFeather(bottom: .8f, ShaftLength)), thickness: .3f, edgeRadius: .1f);
        mesh.Paint = Palette.Milk;
        var shaft = Enumerable.Range(0, ShaftPoints).Select(static i => GetShaftPoint(i / (float)ShaftPoints));
        mesh.AddTube(radius: .07f, segments: 10, [.. shaft]);
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(mesh.RoundedOutline(.04f, new(-.62f, 0), new(-.3f, .86f), new(-.56f, .9f)), thickness: .26f, edgeRadius: .06f);

        static Vector3 GetShaftPoint(float progress) => new(GetBend(progress), .5f + progress * ShaftLength, -.17f);
    }

    /// <summary>Returns the outline of the quill's feather: up the right edge and down the left edge.</summary>
    static Vector2[] CreateFeather(float bottom, float length)
    {
        const int Steps = 16;
        var outline = new Vector2[2 * Steps + 2];
        for (int i = 0; i <= Steps; i++)
        {
            float progress = i / (float)Steps;
            float y = bottom + progress * length;
            float width = .62f * MathF.Pow(MathF.Max(MathF.Sin(MathF.PI * MathF.Pow(progress, .8f)), 0), .7f) + .03f;
            outline[i] = new(GetBend(progress) + width, y);
            outline[^(i + 1)] = new(GetBend(progress) - width * .8f, y);
        }
        return outline;
    }

    /// <summary>Returns the horizontal offset of the quill's curved shaft.</summary>
    /// <param name="progress">Position along the shaft, from 0 at the bottom to 1 at the top.</param>
    static float GetBend(float progress) => -.42f + 1.1f * progress * progress;
}
