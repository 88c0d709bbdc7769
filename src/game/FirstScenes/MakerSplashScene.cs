using Mobbi.UI;
using Quillmark.UI.Splash;
using Toybox.Toys.Motion;

namespace Toybox.Game;

/// <summary>Splash screen with the logo of the publisher, a hopping quill.</summary>
sealed class MakerSplashScene : Scene
{
    static readonly Vector3 middle = new(0, .75f, 0);

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 0, -13), "Camera");
        camera.Background = LaunchScene.Sky;
        Add<LightingZone>();
        var back = Add<UiRoot>(name: "Back");
        back.Camera = camera;
        back.PlaneDistance = 60;
        var sky = back.Rect.AddChild("Sky").FillParent().Add<UiImage>();
        sky.Colour = LaunchScene.Sky;

        var mark = Add("Quill", middle - new Vector3(0, 1.7f, 0));
        mark.Add<ModelRenderer>().Model = Model.Create(AddQuill);
        var cover = Add("Cover", new(0, 0, -10)).Add<SpriteRenderer>();
        cover.Texture = Icons.Tile;
        cover.Size = new(60, 40);
        cover.SortingOrder = 10;
        cover.Object.IsActive = false;
        var animatedSplash = mark.Add<AnimatedSplash>();
        animatedSplash.animator = mark.Add<Animator>(animator => animator.Controller = ObjectControllers.Default);
        animatedSplash.audioSource = mark.Add<SoundSource>();
        animatedSplash.audioClip = Sound.GetClip("quillmark_harp");
        animatedSplash.fadeOutRenderer = cover;
        animatedSplash.backgroundColor = LaunchScene.Sky;

        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var picture = root.Rect.AddChild("Picture").FillParent();
        var name = picture.AddLabel("Name", "Quillmark", 96, new(900, 130), new(0, -210));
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

    static void AddQuill(MeshBuilder mesh)
    {
        const int Parts = 16;
        const float Height = 3.6f;
        var feather = new Vector2[2 * Parts + 2];
        for (int i = 0; i <= Parts; i++)
        {
            float progress = i / (float)Parts;
            float width = .62f * MathF.Pow(MathF.Max(MathF.Sin(MathF.PI * MathF.Pow(progress, .8f)), 0), .7f) + .03f;
            feather[i] = new(Bend(progress) + width, .8f + progress * (Height - .8f));
            feather[^(i + 1)] = new(Bend(progress) - width * .8f, .8f + progress * (Height - .8f));
        }
        mesh.Paint = Palette.Ocean;
        mesh.AddExtruded(mesh.RoundedOutline(.04f, feather), .3f, .1f);
        mesh.Paint = Palette.Milk;
        mesh.AddTube(.07f, 10,
            [.. Enumerable.Range(0, 9).Select(static i => new Vector3(Bend(i / 9f), .5f + i / 9f * (Height - .8f), -.17f))]);
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(mesh.RoundedOutline(.04f, new(-.62f, 0), new(-.3f, .86f), new(-.56f, .9f)), .26f, .06f);

        static float Bend(float progress) => -.42f + 1.1f * progress * progress;
    }
}
