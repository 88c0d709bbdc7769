using Mobbi;
using Mobbi.UI;
using Toybox.Toys;
using Toybox.Toys.Motion;
using Toybox.Toys.People;
using Toybox.Toys.Scenery;

namespace Toybox.Game;

/// <summary>
/// Loading screen with a plane that flies loops over hills. The plane is rendered to a texture, so that it can fade out over the loaded
/// scene.
/// </summary>
sealed class LoadingScene : Scene
{
    // Sorting order of the loading screen. Higher than that of the user interface of any scene.
    const int SortingOrder = 5000;

    const float Radius = 3.4f;
    const float PlaneSize = .92f;

    static readonly Vector3 landscapeOrigin = new(-600, 0, 0);
    static readonly Vector3 loopCentre = landscapeOrigin + new Vector3(0, 11.6f, 4);

    protected override void Build()
    {
        var camera = Add<Camera>(landscapeOrigin + new Vector3(0, 11.5f, -24), name: "Film camera");
        var film = camera.RenderTarget = new(Screen.Width, Screen.Height);
        camera.Object.Add<ScreenAspect>();
        new LoadingLandscape(this, landscapeOrigin).Add();
        var plane = AddPlane(camera.Transform);

        var screen = Add<UiRoot>(name: "Loading screen");
        screen.ReferenceSize = new(1280, 720);
        screen.SortingOrder = SortingOrder;
        var group = screen.Object.Add<UiGroup>();
        var backdrop = screen.Rect.AddChild("Backdrop").FillParent().Add<UiImage>();
        backdrop.Colour = FrontEnd.CoverColour;
        var picture = screen.Rect.AddChild("Film").FillParent();
        picture.Add<UiImage>().Texture = film.Texture;
        plane.Object.Add<LandscapeFadeIn>(fade =>
        {
            fade.Landscape = picture.Get<UiImage>();
            fade.Backdrop = backdrop;
        });
        picture.Add<PlaneTapResponse>().Plane = plane;
        var bar = screen.Rect.AddProgressBar("Loading bar", Palette.Honey, size: new(560, 52), position: new(0, 54), anchor: new(.5f, 0));
        AddStripes(bar.Rect);
        var veilCamera = AddVeilCamera();

        var loader = Add<SceneLoader>();
        loader.loadingAnimation = plane.Object;
        loader.canvasGroup = group;
        loader.loadBarContainer = bar.Transform.Parent!.Object;
        loader.loadBarImage = bar;
        loader.effectCamera = veilCamera;
        loader.effectMaterial = new(CloudTransition.Veil);
    }

    // Adds a camera that only renders the closing transition of the loading screen.
    Camera AddVeilCamera()
    {
        var camera = Add<Camera>(name: "Veil");
        camera.Depth = 100;
        camera.LayerMask = 0;
        camera.DrawsSky = false;
        return camera;
    }

    // Adds the striped pattern of the loading bar. The bar shows one half of the stripes, and a mask hides the other half.
    static void AddStripes(UiRect bar)
    {
        var slot = bar.AddChild("Pattern").FillParent();
        slot.Add<UiMask>().Radius = 20;
        var pattern = slot.AddChild("Stripes");
        pattern.AnchorMin = Vector2.Zero;
        pattern.AnchorMax = new(2, 1);
        pattern.Pivot = new(0, .5f);
        pattern.OffsetMax = Vector2.Zero;
        pattern.OffsetMin = Vector2.Zero;
        pattern.Add<UiImage>().SetIcon(IconShapes.Stripes);
        pattern.Add<AnimatedLoadbar>(sliding => sliding.loadBar = pattern.Get<UiImage>()!);
    }

    PlaneAnimation AddPlane(Transform cameraTransform)
    {
        var loop = Add<PlaneAnimation>(loopCentre, name: "Loops");
        var plane = Add(Toy.Plane(), parent: loop.Transform, yaw: 110, scale: PlaneSize, position: new(0, -Radius - 1.4f * PlaneSize, 0));
        foreach (var (toy, seat) in new[] { (Toy.Person(Characters.Leo), "Seat"), (Toy.AnimalFigure("dog"), "Back seat") })
        {
            var rider = Add(toy, parent: plane.Find(seat)!.Transform);
            rider.Get<Animator>()!.SetBool("IsSitting", true);
            // The figures in the plane look at the camera.
            rider.Get<ProceduralAnimation>()!.LookTarget = cameraTransform;
        }
        plane.Add<SoundSource>(source =>
        {
            source.Clip = Sound.GetClip("plane_engine_loop");
            source.PlaysOnStart = true;
            source.Loops = true;
            source.Volume = .3f;
        });

        loop.cloudSprites = [AddPuff(66), AddPuff(190), AddPuff(318)];
        return loop;
    }

    /// <summary>Adds a puff to the plane's smoke trail.</summary>
    /// <param name="angle">Position on the plane's circular flight path, in degrees from its lowest point.</param>
    CloudSpawn AddPuff(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        var puff = Add(Toy.Cloud(), loopCentre + new Vector3(sin, -cos, .05f) * Radius).Add<CloudSpawn>();
        puff.minScale = new(.15f);
        puff.maxScale = new(.75f);
        return puff;
    }
}
